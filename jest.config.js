/** Unit tests run as the browser would run the code; *.android.test files run as the phone would. */
const shared = {
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/$1' },
  testPathIgnorePatterns: ['/node_modules/', '/dist/', '/journeys/'],
  setupFiles: ['<rootDir>/scripts/jestSetup.ts'],
};

module.exports = {
  projects: [
    {
      ...shared,
      displayName: 'web',
      preset: 'jest-expo/web',
      testMatch: ['**/*.test.ts', '**/*.test.tsx'],
      testPathIgnorePatterns: [...shared.testPathIgnorePatterns, '\\.android\\.test\\.tsx?$'],
    },
    {
      ...shared,
      displayName: 'android',
      preset: 'jest-expo/android',
      resolver: 'react-native-reanimated/jest/resolver.js',
      testMatch: ['**/*.android.test.ts', '**/*.android.test.tsx'],
    },
  ],
};
