// Without this, Expo replaces fetch with a stub that answers nothing under Jest.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1';

module.exports = {
  testTimeout: 60_000, // the first run compiles the app inside the first test
  reporters: ['default', '<rootDir>/test/summary.js'],
  projects: [
    {
      displayName: 'app',
      preset: 'jest-expo',
      testEnvironment: '<rootDir>/test/environment.js',
      testMatch: ['<rootDir>/test/*.test.{ts,tsx}'],
      setupFilesAfterEnv: ['<rootDir>/test/setup.ts'],
      modulePathIgnorePatterns: ['<rootDir>/.bench', '<rootDir>/dist'],
    },
    {
      displayName: 'browser',
      testMatch: ['<rootDir>/test/browser/*.test.ts'],
      globalSetup: '<rootDir>/test/browser/bundle.js',
      modulePathIgnorePatterns: ['<rootDir>/.bench', '<rootDir>/dist'],
    },
  ],
};
