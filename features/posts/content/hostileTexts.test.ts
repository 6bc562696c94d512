import { askedLine } from '@/features/posts/content/askedLine';
import { addressIn } from '@/features/cards/links/postLink';

const LONG = 200_000;

test.each([
  ['dots in an address', () => addressIn(`https://a${'.'.repeat(LONG)}b, see`)?.length, LONG + 10],
  ['spaces before a question', () => askedLine(`Riya asks:${' '.repeat(LONG)}why`), null],
])('%s take no time to read', (_, read, result) => {
  const began = Date.now();
  expect(read()).toBe(result);
  // A search that starts over at each letter needs many seconds.
  expect(Date.now() - began).toBeLessThan(1000);
});
