import { markdownSpans, parseMarkdown } from './parseMarkdown';

test('headings, bullets, quotes and paragraphs', () => {
  const blocks = parseMarkdown('# Top\n### Third\n- one\n2. two\n> a\n> b\n\nFirst\nsecond\n\nNew');
  expect(blocks.map((block) => [block.kind, block.spans.map((span) => span.text).join('')])).toEqual([
    ['heading', 'Top'],
    ['heading', 'Third'],
    ['bullet', 'one'],
    ['bullet', 'two'],
    ['quote', 'a\nb'],
    ['paragraph', 'First\nsecond'],
    ['paragraph', 'New'],
  ]);
  expect(blocks[3]).toMatchObject({ marker: '2.' });
});

test('marks within a line', () => {
  expect(markdownSpans('a **b *c*** `d*` 2 * 3')).toEqual([
    { text: 'a ' },
    { text: 'b ', bold: true },
    { text: 'c', bold: true, italic: true },
    { text: ' ' },
    { text: 'd*', code: true },
    { text: ' 2 * 3' },
  ]);
});

test.each(['2*3 + 4*5 = 26', '2 * 3 * 4 = 24', '2*(3 + 4)*x'])('%s keeps its stars', (sum) =>
  expect(markdownSpans(`*So* ${sum}`)).toEqual([{ text: 'So', italic: true }, { text: ` ${sum}` }]),
);

test('a sum in two lines keeps its plus', () =>
  expect(parseMarkdown('23\n+ 45')).toEqual([
    { kind: 'paragraph', spans: [{ text: '23' }, { text: '\n' }, { text: '+ 45' }] },
  ]));

test('code between two lines of backticks keeps every letter, and is joined to nothing', () => {
  const code = 'def f(x):\n    # 1. read\n\n    return `x`';
  expect(parseMarkdown(`So:\n\`\`\`python\n${code}\n\`\`\`\nRun it`)).toEqual([
    { kind: 'paragraph', spans: [{ text: 'So:' }] },
    { kind: 'paragraph', spans: [{ text: code, code: true }] },
    { kind: 'paragraph', spans: [{ text: 'Run it' }] },
  ]);
});

test.each([
  ['```python\nx = 1', '```python\nx = 1', ''],
  ['`tis so', '`tis so', ''],
  ['a ```b``` c', 'a ``b`` c', 'b'],
])('backticks without a partner are text: %j', (source, text, code) => {
  const spans = parseMarkdown(source).flatMap((block) => block.spans);
  expect(spans.map((span) => span.text).join('')).toBe(text);
  expect(spans.flatMap((span) => (span.code ? span.text : [])).join('')).toBe(code);
});

test('only pages of the web are links', () => {
  expect(markdownSpans('[a](https://a.in/x) [b](javascript:alert(1)) see http://c.in.')).toEqual([
    { text: 'a', href: 'https://a.in/x' },
    { text: ' ' },
    { text: 'b' },
    { text: ') see ' },
    { text: 'http://c.in', href: 'http://c.in' },
    { text: '.' },
  ]);
  expect(markdownSpans('लिंक https://a.in/x। फिर')[1]).toEqual({
    text: 'https://a.in/x',
    href: 'https://a.in/x',
  });
});
