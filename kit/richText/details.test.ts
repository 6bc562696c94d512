import { applyMark } from '../gallery/pieces/richText/applyMark';
import { detailsPlain, detailsSpans, parseDetails } from './details';

/** Spans in short: *bold*, /italic/, _underlined_. */
const short = (text: string) =>
  detailsSpans(text).map(
    (span) => `${span.bold ? 'b' : ''}${span.italic ? 'i' : ''}${span.underline ? 'u' : ''}:${span.text}`,
  );

test.each([
  ['a **b** c', [':a ', 'b:b', ': c']],
  ['3 * 4', [':3 ', ':*', ': 4']],
  ['**a** b ** c', ['b:a', ': b ', ':**', ': c']],
  ['***a***', ['bi:a']],
  ['<u>a<u>b</u>', ['u:a', 'u:<u>', 'u:b']],
  ['</u>a<u>', [':a']],
  ['constructor', [':constructor']],
])('%s keeps unpaired marks as text', (text, spans) => expect(short(text)).toEqual(spans));

test('lines, bullets and one gap between paragraphs', () => {
  const kinds = (source: string) => parseDetails(source).map((block) => block.kind);
  expect(kinds('\n\nOne\r\n\r\n\r\n\r\nTwo\rThree\n\n')).toEqual(['line', 'gap', 'line', 'line']);
  expect(kinds('  •   word\n-word\n-\n– word\n- word')).toEqual(['bullet', 'line', 'line', 'line', 'bullet']);
  expect(parseDetails('**a\nb**').flatMap((block) => ('spans' in block ? block.spans : []))).toHaveLength(4);
  expect(parseDetails(null)).toEqual([]);
  expect(detailsPlain('- a **bold** word\n\nplain')).toBe('a bold word\n\nplain');
});

test('marks go around the selection, bullets to every line it touches', () => {
  expect(applyMark('hello world', { start: 11, end: 6 }, 'bold')).toEqual({
    text: 'hello **world**',
    caret: { start: 8, end: 13 },
  });
  expect(applyMark('a\nb', { start: 0, end: 0 }, 'bullet').text).toBe('- a\nb');
  const both = applyMark('a\nb', { start: 0, end: 3 }, 'bullet');
  expect(both).toEqual({ text: '- a\n- b', caret: { start: 7, end: 7 } });
  expect(applyMark(both.text, { start: 1, end: 6 }, 'bullet').text).toBe('a\nb');
  expect(applyMark('\nb', { start: 0, end: 0 }, 'bullet').text).toBe('- \nb');
});
