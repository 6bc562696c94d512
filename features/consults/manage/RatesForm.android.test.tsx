/*
 * Checks that finishing a save does not wipe a price typed while that save was under way. The
 * mocked onSave keeps its arguments, so the test decides itself when the save is over and when the
 * new settings arrive.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import type { ConsultSettings, ConsultSettingsChange } from '@/contract/consults';

import { RatesForm } from './RatesForm';

// It belongs to a page of the router.
jest.mock('@/kit/layout/useLeaveQuestion', () => ({ useLeaveQuestion: () => ({}) }));

// The stored price of 1000 paise is ₹10. "2" is saved, "25" is typed before onSaved runs, then the
// settings come back with 200 paise; the field has to show 25, not 2.
test('a price that is mended while the wrong one is being saved stays in its field', async () => {
  const settings = { chatRatePaise: 1000, headline: '' } as ConsultSettings;
  const onSave = jest.fn<void, [ConsultSettingsChange, (() => void)?]>();
  const client = new QueryClient({ defaultOptions: { queries: { enabled: false, gcTime: Infinity } } });
  const form = (s: ConsultSettings) => (
    <QueryClientProvider client={client}>
      <RatesForm s={s} saving={false} saved={false} error={null} onSave={onSave} />
    </QueryClientProvider>
  );
  const { rerender } = await render(form(settings));
  const price = () => screen.getByLabelText('Price for a minute');
  await fireEvent.changeText(price(), '2');
  await fireEvent.press(screen.getByText('Save'));
  await fireEvent.changeText(price(), '25');
  await act(async () => onSave.mock.calls[0]![1]!());
  await rerender(form({ ...settings, chatRatePaise: 200 }));
  expect(price().props.value).toBe('₹25 a minute');
});
