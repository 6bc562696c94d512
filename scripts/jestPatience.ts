import { readFileSync } from 'node:fs';

/** What is waited for on a screen often comes from the local platform, on a machine that may be busy. */
const LIMIT_MS = 15_000;
const SCREENS = '@testing-library/react-native';

// Tests without a screen need not load what draws one.
if (readFileSync(expect.getState().testPath!, 'utf8').includes(SCREENS))
  require(SCREENS).configure({ asyncUtilTimeout: LIMIT_MS });
