/*
 * Checks that a failed upload keeps the form busy until the member gives it up. The picker and the
 * upload are mocked, so one press leads from a picked PDF to the failure without a network.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render } from '@testing-library/react-native';

import { UploadControl } from './UploadControl';

jest.mock('@/device/files/pickDocuments', () => ({
  pickDocuments: async () => [{ uri: 'file:report', mimeType: 'application/pdf' }],
}));
jest.mock('@/media/uploads/startUpload', () => ({
  startUpload: () => ({ done: Promise.reject(new Error('offline')) }),
}));

test('the answers wait for a report that failed, until it is picked again or taken out', async () => {
  const onBusy = jest.fn();
  const field = { key: 'report', type: 'upload', label: 'Report', required: false } as const;
  const { getByRole, findByText } = await render(
    <QueryClientProvider client={new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } })}>
      <UploadControl field={field} assetId="" onChange={jest.fn()} onBusy={onBusy} />
    </QueryClientProvider>,
  );
  // getByRole throws on several matches, so the button that picks a file must be the only one
  // before the failure.
  await fireEvent.press(getByRole('button'));
  await findByText('Not uploaded. Pick it again.');
  // The failure has to report busy again, not end it.
  expect(onBusy).toHaveBeenLastCalledWith(true);
  await fireEvent.press(getByRole('button', { name: 'Remove' }));
  expect(onBusy).toHaveBeenLastCalledWith(false);
});
