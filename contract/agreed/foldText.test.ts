import { dotsOrNot, foldText } from './foldText';

test('what is typed without its dots is found, and the other way round', () => {
  const found = (typed: string, text: string) => [
    foldText(text).includes(foldText(typed)),
    new RegExp(dotsOrNot(typed.normalize()), 'u').test(text.normalize()),
  ];
  expect(found('फोटो', 'नई फ़ोटो')).toEqual([true, true]);
  expect(found('फ़ोटो', 'नई फोटो')).toEqual([true, true]);
  expect(found('घोड़ा', 'नई फ़ोटो')).toEqual([false, false]);
});
