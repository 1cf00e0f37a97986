import { screen, type FormParams } from '../../common/routes';

/** The area's screens by their route names, each with the params that it is opened with. */
export const contractsScreens = {
  CustomerList: screen(() => require('./CustomerList')),
  CustomerAdd: screen<FormParams<'customerId'>>(() => require('./CustomerAdd')),
  ContractList: screen(() => require('./ContractList')),
  ContractAdd: screen<FormParams<'contractId'>>(() => require('./ContractAdd')),
};

declare module '../../common/routes' {
  interface Routes extends ParamsOf<typeof contractsScreens> {}
}
