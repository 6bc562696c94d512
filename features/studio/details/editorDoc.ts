/*
 * Converts the stored details text into the editor's document and HTML, and the document back into
 * text. On the way in, parsed blocks become nodes and htmlOf writes them out; on the way back the
 * JSON is checked and each block becomes lines. Both ways share MARKS, so a mark's signs and its
 * tag stay together. Typed asterisks and angle brackets are swapped for look-alikes on the way
 * back, because the stored text uses them for marks.
 */
import { isRecord } from '@/core/cache/cachedLists';
import { type DetailsSpan, parseDetails } from '@/kit/richText/details';

/**
 * Counts the stored text with its signs: a bold "a" is "**a**" and takes 5.
 */
export const DETAILS_MAX = 3000;

/** A piece of the editor's document. What is stored is the details text, never this. */
export interface DocNode {
  type: string;
  content?: DocNode[];
  text?: string;
  marks?: { type: string }[];
}

const MARKS = [
  { type: 'bold', open: '**', close: '**', tag: 'b' },
  { type: 'italic', open: '*', close: '*', tag: 'i' },
  { type: 'underline', open: '<u>', close: '</u>', tag: 'u' },
] as const;

/**
 * Filters MARKS and not the node's own list, so the result is in table order and holds the same
 * objects each time. The includes calls in inlineText compare by identity and depend on that.
 */
const marksOf = (node: DocNode) => MARKS.filter(({ type }) => node.marks?.some((mark) => mark.type === type));

function paragraphOf(spans: DetailsSpan[]): DocNode {
  const content = spans.map((span) => {
    const marks = MARKS.filter(({ type }) => span[type]).map(({ type }) => ({ type }));
    return { type: 'text', text: span.text, ...(marks.length > 0 && { marks }) };
  });
  return { type: 'paragraph', ...(content.length > 0 && { content }) };
}

export function markdownToDoc(text: string): DocNode {
  const content: DocNode[] = [];
  for (const block of parseDetails(text)) {
    const paragraph = paragraphOf(block.kind === 'gap' ? [] : block.spans);
    const item = { type: 'listItem', content: [paragraph] };
    // Neighbouring bullets join one list. A gap is an empty paragraph and parts them: "- one", a
    // blank line and "- two" become list, paragraph, list.
    const last = content.at(-1);
    if (block.kind !== 'bullet') content.push(paragraph);
    else if (last?.type === 'bulletList') last.content?.push(item);
    else content.push({ type: 'bulletList', content: [item] });
  }
  // An empty text still gets one empty paragraph, which becomes <p><br></p> and gives the cursor a
  // line to stand in.
  return { type: 'doc', content: content.length ? content : [paragraphOf([])] };
}

/**
 * A "<" becomes "&#60;". The double quote is covered too because editorPage puts its labels into
 * attributes.
 */
export const escapeHtml = (text: string) => text.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);

function htmlOf(node: DocNode): string {
  // Wraps from the inside out in table order: "a" in bold and italic gives <i><b>a</b></i>.
  if (node.text)
    return marksOf(node).reduce((html, { tag }) => `<${tag}>${html}</${tag}>`, escapeHtml(node.text));
  const inner = (node.content ?? []).map(htmlOf).join('');
  if (node.type === 'bulletList') return `<ul>${inner}</ul>`;
  // Writes only the item's first paragraph, and without its p; markdownToDoc puts exactly one into
  // each item.
  if (node.type === 'listItem')
    return `<li>${(node.content?.[0]?.content ?? []).map(htmlOf).join('') || '<br>'}</li>`;
  return node.type === 'paragraph' ? `<p>${inner || '<br>'}</p>` : inner;
}

export const markdownToHtml = (text: string) => htmlOf(markdownToDoc(text));

/** Look-alikes, so that nothing typed is ever read as a mark. */
const harmless = (text: string) =>
  text
    .replace(/\r\n|[\r\n]/g, ' ')
    .replaceAll('*', '∗')
    .replaceAll('<', '‹')
    .replaceAll('>', '›');

function inlineText({ content = [] }: DocNode) {
  let open: ReturnType<typeof marksOf> = [];
  let line = '';
  const turnTo = (wanted: typeof open) => {
    // Only marks that change are written, the last opened closing first. A bold italic "a"
    // followed by a bold "b" gives "***a", then "*b", and turnTo([]) adds the final "**".
    for (const mark of open.toReversed()) if (!wanted.includes(mark)) line += mark.close;
    for (const mark of wanted) if (!open.includes(mark)) line += mark.open;
    open = wanted;
  };
  for (const node of content) {
    if (node.type === 'hardBreak') line += ' ';
    else if (node.type === 'text' && node.text) {
      turnTo(marksOf(node));
      line += harmless(node.text);
    }
  }
  turnTo([]);
  return line.trim();
}

const isList = ({ type }: DocNode) => type === 'bulletList' || type === 'orderedList';

/** Every list is flat and has bullets. */
function listLines(list: DocNode): string[] {
  const lines: string[] = [];
  for (const item of list.content ?? []) {
    const texts: string[] = [];
    // splice(0) empties texts as it reads them, so a second call adds no line. Paragraphs "a" and
    // "b" of one item become "- a b", written before the lines of a list nested after them.
    const write = () => texts.length > 0 && lines.push(`- ${texts.splice(0).join(' ')}`);
    for (const child of item.content ?? []) {
      if (isList(child)) {
        write();
        lines.push(...listLines(child));
      } else if (inlineText(child)) texts.push(inlineText(child));
    }
    write();
  }
  return lines;
}

export const docToMarkdown = (doc: DocNode | null | undefined) =>
  (doc?.content ?? [])
    .flatMap((block) => (isList(block) ? listLines(block) : inlineText(block)))
    .join('\n')
    .replace(/\n{3,}/g, '\n\n')
    .trim();

/**
 * Looks at the outer type only. Children of a wrong shape may throw later, and docJsonToMarkdown
 * catches that.
 */
const isDoc = (value: unknown): value is DocNode => isRecord(value) && value.type === 'doc';

/** Null for anything that is not a document. */
export function docJsonToMarkdown(json: string) {
  try {
    const doc: unknown = JSON.parse(json);
    return isDoc(doc) ? docToMarkdown(doc) : null;
  } catch {
    return null;
  }
}
