import { markTerm } from './markTerm';

test.each([
  [' yoga ', 'Yoga at dawn, yogasana, poweryoga', '[Yoga] at dawn, [yoga]sana, poweryoga'],
  ['ab abc', 'abcd', '[ab]cd'],
  ['abc ab', 'abcd', '[abc]d'],
  ["can't", "I can't", "I can't"],
  ['(.* ?', 'a (b)', 'a (b)'],
  ['दौड़', 'सुबह की दौड़, घुड़दौड़', 'सुबह की [दौड़], घुड़दौड़'],
  ['फोटो', 'नई फ़ोटो, पुरानी फोटो', 'नई फ़ोटो, पुरानी [फोटो]'],
  ['फ़ोटो'.normalize('NFC'), 'नई \u095Eोटो', 'नई [फ़ोटो]'.normalize()],
])('%j in %j', (term, text, marked) =>
  expect(
    markTerm(text, term)
      .map((piece, at) => (at % 2 ? `[${piece}]` : piece))
      .join(''),
  ).toBe(marked),
);
