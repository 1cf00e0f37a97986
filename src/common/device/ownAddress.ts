import Constants from 'expo-constants';

/** Where the app was loaded from: in development a phone finds the local service on the same machine. */
export const ownAddress = `http://${Constants.expoConfig?.hostUri}`;
