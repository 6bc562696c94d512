/*
 * Runs the real plan form against a fake api and checks what goes out over the wire. Two tests lay
 * a draft in storage under the form's own key, forget the memory of the app and open the form, so
 * they follow the path from kept draft through a fresh read to the requests. The last one starts
 * from an empty form and follows a save, a failed change and a publish. The mocks replace the
 * frame around the form, while the form's state, merging and order of calls stay real.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { dropAccount } from '@/core/cache/dropAccount';
import { writeDraft } from '@/features/posts/writing/textDrafts';
import { spyOnApi } from '@/scripts/lib/spyOnApi';

import { NewPlan } from './NewPlan';

jest.mock('@/shell/useRouterHere', () => ({ useRouterHere: () => ({ replace: jest.fn() }) }));
// Only the question is replaced here; useLeaveGuard is not mocked, and the form still goes by its
// dirty flag.
jest.mock('@/kit/layout/useLeaveQuestion', () => ({
  useLeaveQuestion: () => ({ hold: () => undefined, release: () => undefined }),
}));
// With isUnverifiedError fixed to false, a failed save takes the path of an ordinary failure and
// no one is asked to verify.
jest.mock('@/features/selling/sellGate', () => ({
  useAskToVerify: () => jest.fn(),
  isUnverifiedError: () => false,
}));
jest.mock('@/features/selling/HeldPriceNote', () => ({ HeldPriceNote: () => null }));
jest.mock('@/kit/buttons/ActionBar', () => ({
  ActionBar: ({ children }: { children: ReactNode }) => children,
}));
// Jest lifts these factories above the imports, so React is fetched inside. The footer has to be
// drawn, because Publish and Save are passed in there and the tests press them.
jest.mock('@/features/studio/ManagePage', () => ({
  ManagePage: ({ footer, children }: Record<'footer' | 'children', ReactNode>) =>
    jest.requireActual('react').createElement('View', null, children, footer),
}));

const plan = { title: 'Soups', days: 7, checkinWeekday: 0 };
/**
 * In both drafts saved holds what the form had last sent, while sells and price hold what was
 * typed. Here they agree; the third and fourth cases below make them differ.
 */
const free = { sells: false, price: '', saved: { ...plan, sellPricePaise: null } };
const sold = { sells: true, price: '499', saved: { ...plan, sellPricePaise: 49_900 } };

/**
 * Each recorded call is a path and its options; only the bodies are compared, in the order in
 * which they went out.
 */
const bodiesOf = (call: jest.SpyInstance) =>
  (call.mock.calls as [string, { body: object }][]).map(([, { body }]) => body);

/**
 * An endless gcTime leaves no cache timer running once a test is over. Each call makes its own
 * client, so nothing read in one test answers for another.
 */
function openForm() {
  const client = new QueryClient({
    defaultOptions: { queries: { gcTime: Infinity }, mutations: { gcTime: Infinity } },
  });
  return render(
    <QueryClientProvider client={client}>
      <NewPlan mode="diet" communityId="c" communityName="C" />
    </QueryClientProvider>,
  );
}

// The columns are the draft, the price on the platform, the text expected in the field and the
// price expected in a PATCH. In the first case saved and typed are both null, so 69_900 from the
// platform wins, shows as 699 and needs no PATCH. In the third, typed 49_900 differs from the
// saved null, so it stays and goes out. Undefined means no field in one column and no price
// request in the other; null is a request that makes the plan free.
test.each([
  ['was given a price on its own page', free, 69_900, '699', undefined],
  ['was given another price there', sold, 69_900, '699', undefined],
  ['was given its price in the form, and not saved', { ...sold, saved: free.saved }, null, '499', 49_900],
  ['was made free in the form, and not saved', { ...sold, sells: false }, 49_900, undefined, null],
])(
  'a draft that the phone brings back goes out at its last price: it %s',
  async (_, kept, stands, shown, sent) => {
    const response = { ok: true, status: 200 };
    const program = {
      id: 'p',
      ...plan,
      publishedAt: null,
      sellPricePaise: stands,
      dayList: [],
      programs: [],
    };
    spyOnApi('GET').mockResolvedValue({ data: program, response });
    spyOnApi('PUT').mockResolvedValue({ data: program, response });
    // The list of calls is compared whole further down, so those of an earlier case must be gone.
    const change = spyOnApi('PATCH').mockReset().mockResolvedValue({ data: program, response });
    const lines = [{ key: 1, title: 'Dal soup', time: '', amount: '', swaps: '' }];
    const rest = {
      days: 7,
      weekday: 0,
      programId: 'p',
      day: 1,
      lines,
      isStored: true,
      everyDay: false,
      written: [1],
    };
    // The key is built as the form builds it, from mode diet and community c. There is no isSaved
    // in this draft, so its lines are kept and just the plan's fields are merged with the
    // platform's.
    writeDraft('plan.diet.c', JSON.stringify({ title: 'Soups', ...rest, ...kept }));
    // The next run knows only what is stored.
    dropAccount();
    const { unmount } = await openForm();
    await waitFor(() => expect(screen.getByDisplayValue('Dal soup')).toBeOnTheScreen());
    // The draft's own price is on screen first; the merged one follows when the read has answered.
    await waitFor(() => expect(screen.queryByLabelText('Price')?.props.value).toBe(shown));
    await fireEvent.press(screen.getByRole('button', { name: /^Publish/ }));
    await waitFor(() => expect(bodiesOf(change)).toContainEqual({ publish: true }));
    const priced = sent === undefined ? [] : [{ sellPricePaise: sent }];
    expect(bodiesOf(change)).toEqual([...priced, { publish: true }]);
    await unmount();
  },
);

test('a draft that was saved comes back as it was written on elsewhere, and goes out so', async () => {
  const response = { ok: true, status: 200 };
  const items = [{ idx: 0, id: 'i', title: 'Khichdi' }];
  const program = { id: 'p', title: 'Soups and stews', days: 14, checkinWeekday: 3, publishedAt: null };
  const data = { ...program, sellPricePaise: null, dayList: [{ day: 1, items }] };
  spyOnApi('GET').mockResolvedValue({ data, response });
  const putDay = spyOnApi('PUT').mockReset().mockResolvedValue({ data, response });
  const change = spyOnApi('PATCH').mockReset().mockResolvedValue({ data, response });
  const lines = [{ key: 1, title: 'Dal soup', time: '', amount: '', swaps: '' }];
  const kept = { title: 'Soups', days: 7, weekday: 0, programId: 'p', day: 1, lines, isStored: true };
  // isSaved says that nothing was typed after the last save, so the form takes the day from the
  // platform and Khichdi replaces Dal soup. The title was saved as Soups and still reads so, which
  // lets the newer Soups and stews win.
  writeDraft(
    'plan.diet.c',
    JSON.stringify({ ...kept, ...free, everyDay: true, written: [1], isSaved: true }),
  );
  dropAccount();
  const { unmount } = await openForm();
  await waitFor(() => expect(screen.getByDisplayValue('Khichdi')).toBeOnTheScreen());
  await fireEvent.press(screen.getByRole('button', { name: /^Publish/ }));
  await waitFor(() => expect(change).toHaveBeenCalled());
  expect(bodiesOf(change)).toEqual([{ publish: true }]);
  expect(screen.getByDisplayValue('Soups and stews')).toBeOnTheScreen();
  // The lines equal those just read, so publishing sends no day, even with everyDay on.
  expect(putDay).not.toHaveBeenCalled();
  await unmount();
});

test('a new name for a saved plan leaves its length and its days as they were changed elsewhere', async () => {
  const response = { ok: true, status: 200 };
  // One answer serves two reads: programs for the list, dayList for the plan itself.
  const data = { id: 'p', programs: [], dayList: [] };
  spyOnApi('GET').mockResolvedValue({ data, response });
  const create = spyOnApi('POST').mockReset().mockResolvedValue({ data, response });
  const putDay = spyOnApi('PUT').mockReset().mockResolvedValue({ data, response });
  const change = spyOnApi('PATCH').mockReset().mockResolvedValue({ data, response });
  const { unmount } = await openForm();
  await fireEvent.changeText(screen.getByLabelText('Name of the plan'), 'Soups');
  // A line without a dish would be left out.
  await fireEvent.changeText(screen.getByLabelText('Amount'), 'Two idlis');
  await fireEvent.press(screen.getByRole('button', { name: /^Save/ }));
  expect(create).not.toHaveBeenCalled();
  await fireEvent.changeText(screen.getByLabelText('Dish'), 'Dal soup');
  await fireEvent.press(screen.getByRole('button', { name: /^Save/ }));
  await waitFor(() => expect(putDay).toHaveBeenCalledTimes(1));
  await fireEvent.changeText(screen.getByLabelText('Name of the plan'), 'Stews');
  // The first press fails, and nothing but the name goes out again.
  change.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  // The first press ends at its failed title change, which makes one call. The second sends the
  // title again and then publishes, which makes three. The wait comes first because Publish is
  // disabled while a save runs.
  for (const times of [1, 3]) {
    await waitFor(() => expect(screen.getByRole('button', { name: /^Publish/ })).toBeEnabled());
    await fireEvent.press(screen.getByRole('button', { name: /^Publish/ }));
    await waitFor(() => expect(change).toHaveBeenCalledTimes(times));
  }
  expect(bodiesOf(change)).toEqual([{ title: 'Stews' }, { title: 'Stews' }, { publish: true }]);
  // One PUT in all: the lines had not changed since the save, so neither press sent the day again.
  expect(putDay).toHaveBeenCalledTimes(1);
  await unmount();
});
