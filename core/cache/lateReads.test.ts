import { InfiniteQueryObserver, QueryClient } from '@tanstack/react-query';
import { appendItem, patchItem } from './listEdits';
import { repeatAfterReads } from './lateReads';

const key = ['feed'];

interface Page {
  messages: { id: string; likes?: number }[];
}
interface Feed {
  pages: Page[];
}

/** A feed whose reads answer when the test says so. */
function openFeed() {
  const client = new QueryClient();
  const waiting: ((page: Page) => void)[] = [];
  const read = () => new Promise<Page>((resolve) => void waiting.push(resolve));
  const options = {
    queryKey: key,
    queryFn: read,
    initialPageParam: 0,
    getNextPageParam: (_: Page, all: Page[]) => all.length,
  };
  const answer = async (...ids: string[]) => {
    waiting.shift()!({ messages: ids.map((id) => ({ id })) });
    await new Promise((resolve) => void setTimeout(resolve, 1));
  };
  const shown = () => client.getQueryData<Feed>(key)!.pages.map(({ messages }) => messages);
  return { client, options, answer, shown };
}

test('what changed while an older page was loading stays changed', async () => {
  const { client, options, answer, shown } = openFeed();
  const first = client.fetchInfiniteQuery(options);
  await answer('a');
  await first;
  const observer = new InfiniteQueryObserver(client, { ...options, staleTime: Infinity });
  const stop = observer.subscribe(() => undefined);
  void observer.fetchNextPage();
  appendItem(client, key, { id: 'new' }, { field: 'messages' });
  patchItem<Page['messages'][number]>(client, key, 'a', { likes: 1 });
  await answer('b');
  expect(shown()).toEqual([[{ id: 'new' }, { id: 'a', likes: 1 }], [{ id: 'b' }]]);
  stop();
});

test('an edit is made again over an answer that was written before it', async () => {
  const { client, options, answer, shown } = openFeed();
  const first = client.fetchInfiniteQuery(options);
  await answer('a');
  await first;
  const stop = new InfiniteQueryObserver(client, { ...options, staleTime: Infinity }).subscribe(
    () => undefined,
  );
  void client.invalidateQueries({ queryKey: key });
  const add = () => appendItem(client, key, { id: 'new' }, { field: 'messages' });
  add();
  repeatAfterReads(client.getQueryCache(), key, add);
  await answer('a');
  expect(shown()).toEqual([[{ id: 'new' }, { id: 'a' }]]);
  stop();
});
