// What runs inside the editor's page. It is kept as text: an installed app cannot hand on the source of a function.

/** Turns the page's elements into the editor's document, and pasted HTML into words, lists and the three marks. */
export const READING = String.raw`
const BLOCK = /^(P|DIV|LI|H[1-6]|BLOCKQUOTE|PRE|TR|TABLE|SECTION|ARTICLE|HEADER|FOOTER|DT|DD)$/;
const UNSEEN = /^(SCRIPT|STYLE|TEMPLATE|NOSCRIPT|TITLE|IFRAME|OBJECT|SELECT|TEXTAREA|svg)$/;
const LISTS = { UL: 'bulletList', OL: 'orderedList' };
const TAGS = { bold: 'b', italic: 'i', underline: 'u' };

function marksIn({ tagName, style = {} }, around) {
  const { fontWeight, fontStyle, textDecoration } = style;
  return {
    bold: fontWeight ? /bold|[6-9]00/.test(fontWeight) : around.bold || /^(B|STRONG)$/.test(tagName),
    italic: fontStyle ? fontStyle === 'italic' : around.italic || /^(I|EM)$/.test(tagName),
    underline: around.underline || tagName === 'U' || (tagName !== 'A' && /underline/.test(textDecoration)),
  };
}

function blocksOf(nodes, around) {
  const blocks = [];
  let line = [];
  const endLine = () => {
    if (!line.length) return;
    if (line[line.length - 1].type === 'hardBreak') line.pop();
    blocks.push(line.length ? { type: 'paragraph', content: line } : { type: 'paragraph' });
    line = [];
  };
  const read = (node, on) => {
    if (node.nodeType === 3) {
      if (!line.length && !/[^ \t\r\n]/.test(node.data)) return;
      const text = node.data.replace(/[ \t\r\n]+/g, ' ').replace(/\u00a0/g, ' ');
      const marks = Object.keys(TAGS).filter((type) => on[type]).map((type) => ({ type }));
      line.push(marks.length ? { type: 'text', text, marks } : { type: 'text', text });
    }
    if (node.nodeType !== 1 || UNSEEN.test(node.tagName)) return;
    if (node.tagName === 'BR') return void line.push({ type: 'hardBreak' });
    const inside = marksIn(node, on);
    const list = LISTS[node.tagName];
    const isBlock = list || BLOCK.test(node.tagName);
    if (isBlock) endLine();
    if (list) {
      const content = [...node.children].map((item) => ({ type: 'listItem', content: blocksOf([item], inside) }));
      blocks.push({ type: list, content });
    } else for (const child of node.childNodes) read(child, inside);
    if (/^T[DH]$/.test(node.tagName) && line.length) line.push({ type: 'text', text: ' ' });
    if (isBlock) endLine();
  };
  for (const node of nodes) read(node, around);
  endLine();
  return blocks;
}

const docOf = (root) => ({ type: 'doc', content: blocksOf(root.childNodes, {}) });

/** Word processors send lists as paragraphs that begin with a drawn bullet. */
function cleanPastedHtml(pasted, parse) {
  const html = pasted.replace(/<br\b[^>]*>/gi, ' ');
  if (!/mso-list|MsoListParagraph/i.test(html)) return html;
  const page = parse(html);
  for (const each of page.querySelectorAll('[style]'))
    if (/mso-list:\s*ignore/i.test(each.getAttribute('style'))) each.remove();
  for (const paragraph of page.querySelectorAll('p')) {
    if (!/MsoListParagraph/i.test(paragraph.className)) continue;
    const item = page.createElement('li');
    item.innerHTML = paragraph.innerHTML;
    const first = item.firstChild;
    if (first && first.nodeType === 3) first.data = first.data.replace(/^[·•▪◦o§\uf0b7]\s+/, '');
    let list = paragraph.previousElementSibling;
    if (!list || !list.matches('ul[data-word="1"]')) {
      list = page.createElement('ul');
      list.setAttribute('data-word', '1');
      paragraph.before(list);
    }
    list.append(item);
    paragraph.remove();
  }
  return page.body.innerHTML;
}

const escaped = (text) => text.replace(/[&<>]/g, (sign) => '&#' + sign.charCodeAt(0) + ';');
const wrapped = (tag, inner) => '<' + tag + '>' + inner + '</' + tag + '>';
const wordsOf = ({ content = [] }) =>
  content
    .map(({ text = ' ', marks = [] }) => marks.reduce((html, { type }) => wrapped(TAGS[type], html), escaped(text)))
    .join('');
const itemsOf = (list) =>
  list.content
    .flatMap((item) => item.content)
    .map((block) => (block.type === 'paragraph' ? wrapped('li', wordsOf(block)) : itemsOf(block)))
    .join('');

/** Written anew from what it says: no element or attribute of the pasted text gets into the page. */
function safeHtml(pasted) {
  const parse = (html) => new DOMParser().parseFromString(html, 'text/html');
  const blocks = docOf(parse(cleanPastedHtml(pasted, parse)).body).content;
  if (blocks.length === 1 && blocks[0].type === 'paragraph') return wordsOf(blocks[0]);
  return blocks
    .map((block) => (block.type === 'paragraph' ? wrapped('p', wordsOf(block) || '<br>') : wrapped('ul', itemsOf(block))))
    .join('');
}
`;

/** Tells the app what happens in the field, and does what the app asks. */
export const EDITING = String.raw`
const field = document.getElementById('field');
const tell = (message) => window.tellApp(JSON.stringify(message));
const isOn = (command) => document.queryCommandState(command);
const showHint = () => field.classList.toggle('empty', !field.textContent && !field.querySelector('li, p + p'));
let lastRange = null;

function tellActive() {
  const selection = getSelection();
  if (!selection.rangeCount || !field.contains(selection.anchorNode)) return;
  lastRange = selection.getRangeAt(0).cloneRange();
  tell({ k: 'active', b: isOn('bold'), i: isOn('italic'), u: isOn('underline'), l: isOn('insertUnorderedList') });
}

window.zmSet = (html) => {
  field.innerHTML = html;
  lastRange = null;
  showHint();
};

window.zmCmd = (command) => {
  const range = lastRange;
  const selection = getSelection();
  const isKept = selection.rangeCount && field.contains(selection.anchorNode);
  field.focus();
  if (range && !isKept) {
    selection.removeAllRanges();
    selection.addRange(range);
  }
  document.execCommand(command);
  tellActive();
};

field.addEventListener('input', () => {
  showHint();
  tell({ k: 'doc', doc: JSON.stringify(docOf(field)) });
  tellActive();
});
field.addEventListener('paste', (event) => {
  event.preventDefault();
  const html = safeHtml(event.clipboardData.getData('text/html'));
  const text = event.clipboardData.getData('text/plain');
  if (html) document.execCommand('insertHTML', false, html);
  else if (text) document.execCommand('insertText', false, text);
});
field.addEventListener('drop', (event) => event.preventDefault());
document.addEventListener('selectionchange', tellActive);
new ResizeObserver(() => tell({ k: 'h', h: field.offsetHeight })).observe(field);
document.execCommand('defaultParagraphSeparator', false, 'p');
showHint();
`;
