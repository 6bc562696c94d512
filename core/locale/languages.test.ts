import { languageName, languageNames } from './languages';

test.each([
  ['HI', 'en', 'Hindi'],
  ['ta', 'hi-IN', 'तमिल'],
  ['ta', undefined, 'Tamil'],
  ['Fr', 'hi', 'Fr'],
  ['constructor', 'en', 'constructor'],
])('%s for a reader of %s is %s', (code, locale, name) => {
  expect(languageName(code, locale)).toBe(name);
});

test.each([
  [['ta', 'te', 'kn'], 'en', 'Tamil, Telugu and Kannada'],
  [['ta', 'te', 'kn'], 'hi', 'तमिल, तेलुगु और कन्नड़'],
  [['hi', 'en'], 'en', 'Hindi and English'],
  [['', 'ur'], 'en', 'Urdu'],
  [null, 'en', ''],
])('%j for a reader of %s reads "%s"', (codes, locale, text) => {
  expect(languageNames(codes, locale)).toBe(text);
});
