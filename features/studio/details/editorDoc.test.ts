/*
 * Checks that details text survives the way into the editor's HTML and back, and that pasted or
 * malformed input comes out as expected. The page's functions exist only as text, so they are
 * compiled with new Function and run on the test's DOM beside the app's own converters. Both sides
 * have to agree on one document shape.
 */
import { docJsonToMarkdown, type DocNode, docToMarkdown, markdownToDoc, markdownToHtml } from './editorDoc';
import { READING } from './editorScripts';

/** The page's own functions, run as the page runs them. */
const page: { docOf: (root: Node) => DocNode; safeHtml: (html: string) => string } = new Function(
  `${READING}; return { docOf, safeHtml };`,
)();
const read = (html: string) => page.docOf(new DOMParser().parseFromString(html, 'text/html').body);

test.each([
  '',
  'Bring **water**\n- and *a cap*\n- ***a*b** <u>c</u>',
  'One\n\nTwo & "three"',
  '- one\n\n- two',
])('%j comes back from the page as it went in', (text) => {
  // The first check covers the HTML and the page's reader, the second only the app's two
  // converters, so a failure shows which side moved.
  expect(read(markdownToHtml(text))).toEqual(markdownToDoc(text));
  expect(docToMarkdown(markdownToDoc(text))).toBe(text);
});

// Three empty paragraphs between "a" and "b" give four line breaks, which shrink to two.
test.each([
  ['<p>a</p><p><br></p><p><br></p><p><br></p><p>b<br>c</p>', 'a\n\nb c'],
  ['<ol><li><p>a</p><p>b</p><ul><li>c</li></ul></li><li></li></ol>', '- a b\n- c'],
  ['<p>2*3 &lt;u&gt;</p>', '2∗3 ‹u›'],
  ['<p><ul><li>a</li></ul></p>loose', '- a\nloose'],
])('the page %s is stored as %j', (html, text) => expect(docToMarkdown(read(html))).toBe(text));

// A single paragraph comes back without its p, so that it joins the line at the cursor; several
// blocks keep their elements.
test.each([
  ['<a href="javascript:x()" onclick="x()">a</a><img src=x onerror="x()"><script>x()</script>', 'a'],
  ['<b style="font-weight:normal"><span style="font-weight:700">a</span><BR class=x>b</b>', '<b>a</b> b'],
  ['<h1>a</h1><ol start=3><li class=x><em>b</em></li></ol>', '<p>a</p><ul><li><i>b</i></li></ul>'],
  ['&lt;img src=x&gt;', '&#60;img src=x&#62;'],
  [
    '<p class=MsoListParagraphCxSpFirst><span style="mso-list: Ignore">1.</span>a</p><p class=MsoListParagraph>§&nbsp;oats</p>',
    '<ul><li>a</li><li>oats</li></ul>',
  ],
])('pasted %s goes in as %s', (pasted, html) => expect(page.safeHtml(pasted)).toBe(html));

test('stored text cannot become an element, and only documents are read', () => {
  expect(markdownToHtml('</div><script>x()</script>')).not.toMatch(/<\/?(div|script)/);
  // The first does not parse, the second has no type "doc", and the null child makes the
  // conversion throw, which also ends as null.
  const odd = ['{', '[]', '{"type":"doc","content":[null]}'];
  expect(odd.map(docJsonToMarkdown)).toEqual([null, null, null]);
});
