import { AppState } from 'react-native';

import { blockScreenshots, hideFromSwitcher } from './screenshots';

/** Only the window's own flag is made up: it is up while any reason is left. */
const mockReasons = new Set<string>();
jest.mock('expo-screen-capture', () => ({
  preventScreenCaptureAsync: jest.fn(async (key: string) => void mockReasons.add(key)),
  allowScreenCaptureAsync: jest.fn(async (key: string) => void mockReasons.delete(key)),
}));

test('the app lock hides the app while it is left, and lifts no group’s block', () => {
  const tell: Partial<Record<string, () => void>> = {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((event, listener) => {
    tell[event] = listener as () => void;
    return { remove: () => undefined } as never;
  });
  let isLocked = false;
  hideFromSwitcher(() => isLocked);
  const seen = [];
  for (const event of ['blur', 'focus']) seen.push((tell[event]!(), mockReasons.size));
  isLocked = true;
  const lift = blockScreenshots('group');
  for (const event of ['blur', 'focus']) seen.push((tell[event]!(), mockReasons.size));
  lift();
  expect([...seen, mockReasons.size]).toEqual([0, 0, 2, 1, 0]);
});
