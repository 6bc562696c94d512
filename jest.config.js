const { readdirSync } = require('node:fs');

// Texts name hours: where they are tried, it is India.
process.env.TZ ??= 'Asia/Kolkata';

/** Our own folders: looking through all packages takes longer than most tests. */
const roots = readdirSync(__dirname, { withFileTypes: true })
  .filter((entry) => entry.isDirectory() && !/^\.|^node_modules$|^dist$/.test(entry.name))
  .map(({ name }) => `<rootDir>/${name}`);

const shared = {
  roots,
  moduleNameMapper: {
    // Tests read every text at once, as an installed app does.
    '^\\./texts$': '<rootDir>/strings/texts.ts',
    '^@/(.*)$': '<rootDir>/$1',
    '^ws$': '<rootDir>/node_modules/ws/index.js',
  },
  testPathIgnorePatterns: ['/node_modules/', '/dist/', '/journeys/'],
  setupFiles: ['<rootDir>/scripts/jestSetup.ts'],
  setupFilesAfterEnv: ['<rootDir>/scripts/jestPatience.ts'],
};

/** The preset's way with code, and dynamic imports as well. */
function transformOf(preset) {
  const { transform } = require(`${preset}/jest-preset.js`);
  const [name, [babel, options]] = Object.entries(transform).find(([, value]) => Array.isArray(value));
  const plugins = [require.resolve('./scripts/lib/importAsRequire.js')];
  return { ...transform, [name]: [babel, { ...options, plugins }] };
}

/** Packages that ship as modules only are read like our own code. */
const ignoredBy = (preset) =>
  require(`${preset}/jest-preset.js`).transformIgnorePatterns.map((pattern) =>
    pattern.replace('(.pnpm|', '(.pnpm|thumbhash|@noble|@shopify|'),
  );

/** Unit tests run as the browser would run the code; *.android.test files run as the phone would. */
module.exports = {
  // Many tests start the local platform, on a machine that may be busy.
  testTimeout: 120_000,
  projects: [
    {
      ...shared,
      displayName: 'web',
      preset: 'jest-expo/web',
      transform: transformOf('jest-expo/web'),
      transformIgnorePatterns: ignoredBy('jest-expo/web'),
      testMatch: ['**/*.test.ts', '**/*.test.tsx'],
      testPathIgnorePatterns: [...shared.testPathIgnorePatterns, '\\.android\\.test\\.tsx?$'],
    },
    {
      ...shared,
      displayName: 'android',
      moduleNameMapper: {
        ...shared.moduleNameMapper,
        // The phone's storage, kept in memory.
        '^@react-native-async-storage/async-storage$':
          '<rootDir>/node_modules/@react-native-async-storage/async-storage/jest/async-storage-mock.js',
        // Nobody types: the keyboard stays down.
        '^react-native-keyboard-controller$':
          '<rootDir>/node_modules/react-native-keyboard-controller/jest/index.js',
        // Its package wants the phone's player as soon as it is loaded.
        '^expo-audio$': '<rootDir>/scripts/lib/silentAudio.js',
        '^expo-network$': '<rootDir>/scripts/lib/steadyNetwork.js',
      },
      preset: 'jest-expo/android',
      transform: transformOf('jest-expo/android'),
      transformIgnorePatterns: ignoredBy('jest-expo/android'),
      resolver: 'react-native-reanimated/jest/resolver.js',
      testMatch: ['**/*.android.test.ts', '**/*.android.test.tsx'],
    },
  ],
};
