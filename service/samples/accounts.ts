// For tools outside.
export { sampleAccounts, samplePassword } from '../account/samples/accounts';
