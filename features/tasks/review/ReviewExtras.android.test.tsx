/*
 * Lets an upload of marked pages fail and checks what the extras tell their page: first the reason
 * to wait, then, once the pages are taken out, null.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { pickDocuments } from '@/device/files/pickDocuments';

import { ReviewExtras } from './ReviewExtras';

jest.mock('expo-router', () => ({
  useNavigation: () => ({ isFocused: () => true }),
  usePreventRemove: () => () => undefined,
}));
jest.mock('@/device/files/pickDocuments', () => ({ pickDocuments: jest.fn() }));
// Each upload is rejected at the moment it is started, so the failure arrives through the same
// promise as a real one would.
jest.mock('@/media/uploads/startUpload', () => ({
  startUpload: () => ({ done: Promise.reject(new Error('No network')), abort: () => undefined }),
}));

test('work does not go back without the marked pages that found no network, unless its reviewer takes them out', async () => {
  const onWait = jest.fn();
  await render(
    <QueryClientProvider client={new QueryClient()}>
      <ReviewExtras communityId="c" submissionId="s" marked={null} setMarked={jest.fn()} onWait={onWait} />
    </QueryClientProvider>,
  );
  const press = (title: string) => act(async () => fireEvent.press(screen.getByText(title)));
  const marked = { uri: 'file:///marked.jpg', name: 'marked.jpg', mimeType: 'image/jpeg', size: 9 };
  jest.mocked(pickDocuments).mockResolvedValueOnce([marked]);
  await press('Attach');
  // Only the last call counts, because other values were reported before it, the first when the
  // component appeared.
  expect(onWait).toHaveBeenLastCalledWith('A file did not upload. Try it again, or remove it.');
  // Just one button bears this title here: there is no voice take, and no pages have been
  // attached.
  await press('Remove');
  expect(onWait).toHaveBeenLastCalledWith(null);
});
