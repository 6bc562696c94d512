import type { GroupFeedPage, GroupMessage } from '@/contract/groupMessage';

import { READ_AGAIN, readFeedAgain } from './readFeedAgain';

const SIZE = 30;
const pageOf = (ids: number[], nextBefore: string | null = null): GroupFeedPage => ({
  messages: ids.map((id) => ({ id: String(id) }) as GroupMessage),
  nextBefore,
});
const down = (from: number, to: number) => Array.from({ length: from - to + 1 }, (_, at) => from - at);
const idsOf = ({ messages }: GroupFeedPage) => messages.map(({ id }) => Number(id));

/** Messages 1 to `newest` without the deleted ones, newest first. */
function server(newest: number, deleted: number[] = []) {
  const reads: (string | undefined)[] = [];
  const fetchPage = async (before?: string) => {
    reads.push(before);
    const below = down(newest, 1).filter((id) => !deleted.includes(id) && (!before || id < Number(before)));
    const ids = below.slice(0, SIZE);
    return pageOf(ids, below.length > SIZE ? String(ids.at(-1)) : null);
  };
  return { reads, fetchPage };
}

test('a page that live messages made longer reaches as far back as before', async () => {
  const { fetchPage, reads } = server(100, [60]);
  const page = await readFeedAgain(pageOf(down(99, 41), '41'), fetchPage);
  expect(idsOf(page)).toEqual(down(100, 41).filter((id) => id !== 60));
  expect(page.nextBefore).toBe('41');
  expect(reads).toHaveLength(2);
});

test('after a long absence the newest messages come first, with one read', async () => {
  const { fetchPage, reads } = server(500);
  const page = await readFeedAgain(pageOf(down(99, 70), '70'), fetchPage);
  expect([idsOf(page)[0], page.nextBefore, reads.length]).toEqual([500, '471', 1]);
});

test('a very long page is read again at its new end only', async () => {
  const { fetchPage, reads } = server(1000);
  const page = await readFeedAgain(pageOf(down(999, 201), '201'), fetchPage);
  expect(idsOf(page)).toEqual(down(1000, 201));
  expect(reads).toHaveLength(READ_AGAIN / SIZE);
});

test('a page whose last message is gone goes on below it', async () => {
  const { fetchPage } = server(99, [70]);
  const page = await readFeedAgain(pageOf(down(99, 70), '70'), fetchPage);
  expect([idsOf(page).at(-1), page.nextBefore]).toEqual([69, '69']);
});

test.each([
  ['its chat’s first message', null],
  ['the last one of a page', '70'],
])('a message whose deletion failed comes back: %s', async (_, nextBefore) => {
  const { fetchPage } = server(99, nextBefore ? [] : down(69, 1));
  const dated = ({ messages }: GroupFeedPage) =>
    messages.map((row) => ({ ...row, publishedAt: `2027-01-02T10:${row.id}:00Z` }) as GroupMessage);
  const putBack = { messages: dated(pageOf([70, ...down(99, 71)])), nextBefore };
  expect(idsOf(await readFeedAgain(putBack, fetchPage))).toEqual(down(99, 70));
});

test('a first message that left the screen alone, as the app ended before it was deleted, comes back', async () => {
  const { fetchPage } = server(9);
  expect(idsOf(await readFeedAgain(pageOf(down(9, 2)), fetchPage))).toEqual(down(9, 1));
});
