import type { Strings } from '@/strings/stringsFor';

import { manageTools, type ManageTool } from './manageTools';
import type { ToolKey } from './toolTable';

const nfc = (text: string) => text.normalize('NFC').toLowerCase();

/** Two spellings of one word. */
const SAME = [
  ['सदस्य', 'मेंबर'],
  ['रिफंड', 'रिफ़ंड'],
].map((pair) => pair.map(nfc)) as [string, string][];

/** Phones type some Hindi letters as one sign, others as two. */
export const searchFold = (text: string) =>
  SAME.reduce((folded, [from, to]) => folded.replaceAll(from, to), nfc(text));

/** What people call a tool that has another name. */
export const EXTRA_WORDS: Partial<Record<ToolKey, string>> = {
  shop: 'refund refunds orders रिफ़ंड रिफंड ऑर्डर',
  'made-to-order': 'refund refunds रिफ़ंड रिफंड',
  'order-money': 'refund refunds रिफ़ंड रिफंड',
  'app-settings': 'language hindi english data saver storage cache भाषा हिंदी डेटा',
  'growth-settings': 'visibility discover find search दिखना खोज',
  'my-page':
    'link page bio link links public page profile page share card my card instagram whatsapp लिंक पेज बायो लिंक पब्लिक पेज शेयर कार्ड',
};

/** People type फोटो and जांच, and labels say फ़ोटो and जाँच. */
const spelt = (text: string) => text.normalize('NFD').replaceAll('\u093C', '').replaceAll('ँ', 'ं');

export type ToolWords = Partial<Record<ToolKey, string>>;

export const toolWords = (key: ToolKey, text: string) => searchFold(`${text} ${EXTRA_WORDS[key] ?? ''}`);

/** The words by which each tool is found, in these languages. */
export function wordsOfTools(tables: readonly Strings[]): ToolWords {
  const texts = new Map<ToolKey, string>();
  for (const strings of tables)
    for (const { key, label, hint } of manageTools(strings))
      texts.set(key, `${texts.get(key) ?? ''} ${label} ${hint}`);
  return Object.fromEntries([...texts].map(([key, text]) => [key, toolWords(key, text)]));
}

/** The tools that hold what was typed, in their usual order. */
export function findTools<Tool extends Pick<ManageTool, 'key' | 'label'>>(
  tools: readonly Tool[],
  query: string,
  lineFor: (tool: Tool) => string,
  words: ToolWords,
): Tool[] {
  const wanted = spelt(searchFold(query.trim()));
  if (!wanted) return [];
  return tools.filter((tool) =>
    spelt(`${searchFold(`${tool.label} ${lineFor(tool)}`)} ${words[tool.key] ?? ''}`).includes(wanted),
  );
}
