import { renderHook } from '@testing-library/react-native';

import { useRouterHere } from './useRouterHere';

const mockReplace = jest.fn();
const mockPage = { onFocus: [] as (() => void)[] };
jest.mock('expo-router', () => ({
  useRouter: () => ({ replace: mockReplace }),
  useNavigation: () => ({
    isFocused: () => false,
    addListener(_: string, hear: () => void) {
      mockPage.onFocus.push(hear);
      return () => (mockPage.onFocus = mockPage.onFocus.filter((each) => each !== hear));
    },
  }),
}));

test('an answer that comes while another page is open moves nobody until they are back, and then once', async () => {
  const { result } = await renderHook(() => useRouterHere());
  result.current.replace('/made');
  expect(mockReplace).not.toHaveBeenCalled();
  for (let visits = 0; visits < 2; visits++) for (const hear of mockPage.onFocus) hear();
  expect(mockReplace.mock.calls).toEqual([['/made']]);
});
