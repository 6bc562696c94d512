/*
 * Checks that a new answer keeps the old objects wherever their content is unchanged, and that a
 * real difference is never lost to that sharing.
 */
import { shareRows } from './shareRows';

test('one new row leaves all others the objects they were', () => {
  const answer = (...ids: string[]) => ({
    messages: ids.map((id) => ({ id, author: { name: id } })),
    total: ids.length,
  });
  const before = answer('a', 'b');
  const after = shareRows(before, answer('new', 'a', 'b')) as typeof before;
  expect(after).toEqual(answer('new', 'a', 'b'));
  expect(after.messages.slice(1)).toEqual(before.messages);
  expect(after.messages[1]).toBe(before.messages[0]);
  expect(shareRows(before, answer('a', 'b'))).toBe(before);
});

// `toStrictEqual` matters for `a` and `b`: both hold undefined and the counts agree, so only the
// field names tell them apart.
test.each([
  [
    [1, 2],
    [1, 2, 3],
  ],
  [{ a: 1, gone: 2 }, { a: 1 }],
  [{ a: undefined }, { b: undefined }],
  [{ a: [] }, { a: {} }],
  [null, [null]],
  [new Map([[1, 2]]), new Map([[1, 3]])],
])('%j followed by %j is the new one', (before, after) => {
  expect(shareRows(before, after)).toStrictEqual(after);
});
