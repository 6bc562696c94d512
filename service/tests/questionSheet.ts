import { inflateRawSync } from 'node:zlib';
import { readCsvRows } from '@/contract/agreed/csv';
import type { QuestionImportResult, SheetPayload, TestQuestion } from '@/contract/tests';
import { refuse } from '../frame/Refusal';

/** How people mark the first option, the second … */
const MARKS = ['a1१कअ', 'b2२खब', 'c3३गस', 'd4४घद', 'e5५', 'f6६'];

/** The place that "B", "(b)", "Option 2" or "विकल्प ख" names; -1 for any other text. */
function placeNamed(text: string) {
  const mark = /^(?:option|choice|विकल्प)?\s*\(?([a-f1-6१-६कखगघअबसद])[).]?$/i.exec(text)?.[1]?.toLowerCase();
  return mark ? MARKS.findIndex((marks) => marks.includes(mark)) : -1;
}

const MOST_ROWS = 500;
/** A small file may hold an endless one: unpacked, a sheet of questions is never larger. */
const MOST_BYTES = 20 * 1024 * 1024;

const unreadable = () => refuse(422, 'tests.sheet_unreadable', 'This file cannot be read');

/** One file of a zip archive, found by its entry in the list at the end. */
function unzipped(zip: Buffer, wanted: string): string | null {
  const end = zip.lastIndexOf(Buffer.from([0x50, 0x4b, 5, 6]));
  if (end < 0) return unreadable();
  let at = zip.readUInt32LE(end + 16);
  for (let left = zip.readUInt16LE(end + 10); left > 0; left -= 1) {
    if (zip.readUInt32LE(at) !== 0x02014b50) return unreadable();
    const [packed, nameLength, extraLength, noteLength] = [
      zip.readUInt32LE(at + 20),
      zip.readUInt16LE(at + 28),
      zip.readUInt16LE(at + 30),
      zip.readUInt16LE(at + 32),
    ];
    if (zip.toString('utf8', at + 46, at + 46 + nameLength) === wanted) {
      const local = zip.readUInt32LE(at + 42);
      const from = local + 30 + zip.readUInt16LE(local + 26) + zip.readUInt16LE(local + 28);
      const data = zip.subarray(from, from + packed);
      const isStored = zip.readUInt16LE(at + 10) === 0;
      return (isStored ? data : inflateRawSync(data, { maxOutputLength: MOST_BYTES })).toString('utf8');
    }
    at += 46 + nameLength + extraLength + noteLength;
  }
  return null;
}

const NAMED: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" };

const plain = (xml: string) =>
  xml.replaceAll(/&(?:#x([0-9a-f]+)|#(\d+)|(\w+));/gi, (all, hex, decimal, name) =>
    hex || decimal ? String.fromCodePoint(parseInt(hex ?? decimal, hex ? 16 : 10)) : (NAMED[name] ?? all),
  );

const SIGNS = '0123456789+-()n';
const SMALL: Record<string, string> = { superscript: '⁰¹²³⁴⁵⁶⁷⁸⁹⁺⁻⁽⁾ⁿ', subscript: '₀₁₂₃₄₅₆₇₈₉₊₋₍₎ₙ' };

/** Of "2⁵" a sheet says only in its look that the 5 stands higher. That of "1st" is a text like any other. */
function asItStands(text: string, look = '') {
  const small = SMALL[/<vertAlign val="(\w+)"/.exec(look)?.[1] ?? ''];
  return small && /^[-\d+()n]+$/.test(text)
    ? [...text].map((sign) => small[SIGNS.indexOf(sign)]).join('')
    : text;
}

const textsIn = (xml: string) =>
  [...xml.matchAll(/(?:<rPr>([\s\S]*?)<\/rPr>\s*)?<t(?:\s[^>]*)?>([\s\S]*?)<\/t>/g)]
    .map(([, look, text]) => asItStands(plain(text!), look))
    .join('');

/** The ways to show percent and days that every workbook knows. */
const KNOWN = { 9: '%', 10: '%', 14: 'dmy', 15: 'dmy', 16: 'dm', 17: 'my', 22: 'dmy' };

/** For each style of a workbook, how its numbers are shown: with "%", or as a day where it has a "d" or "y". */
function formatsIn(styles: string): string[] {
  const own = [...styles.matchAll(/<numFmt\s[^>]*?numFmtId="(\d+)"[^>]*?formatCode="([^"]*)"/g)];
  // Words, colours and currencies stand between marks: "0 days" is a number.
  const codes = own.map(([, id, code]) => [id, code!.replaceAll(/&quot;.*?&quot;|\[.*?\]|\\./g, '')]);
  const formats = { ...KNOWN, ...Object.fromEntries(codes) };
  const used = /<cellXfs[\s\S]*?<\/cellXfs>/.exec(styles)?.[0] ?? '';
  return [...used.matchAll(/<xf\s[^>]*?numFmtId="(\d+)"/g)].map(([, id]) => formats[id!] ?? '');
}

/** A sheet counts the days since 1899. */
const dayShown = (value: number, format: string) =>
  new Date((value - 25_569) * 86_400_000).toLocaleDateString('en-IN', {
    timeZone: 'UTC',
    day: /d/i.test(format) ? 'numeric' : undefined,
    month: /m/i.test(format) ? 'short' : undefined,
    year: /y/i.test(format) ? 'numeric' : undefined,
  });

/** Stored are more digits than a sheet shows: 2.3 as 2.2999999999999998. */
const rounded = (value: number) => String(Number(value.toPrecision(15)));

const columnOf = (cell: string) =>
  [...(/^[A-Z]+/.exec(cell)?.[0] ?? 'A')].reduce((sum, letter) => sum * 26 + letter.charCodeAt(0) - 64, 0) -
  1;

/** The first sheet of a workbook, as rows of texts. */
function rowsOfWorkbook(zip: Buffer): string[][] {
  const sheet = unzipped(zip, 'xl/worksheets/sheet1.xml') ?? unreadable();
  const shared = [...(unzipped(zip, 'xl/sharedStrings.xml') ?? '').matchAll(/<si>([\s\S]*?)<\/si>/g)].map(
    ([, si]) => textsIn(si!),
  );
  const formats = formatsIn(unzipped(zip, 'xl/styles.xml') ?? '');
  const shown = (value: string, type = 'n', style = 0) => {
    if (type === 'b') return value === '1' ? 'TRUE' : 'FALSE';
    if (type !== 'n' || !value) return value;
    const format = formats[style] ?? '';
    if (/[dy]/i.test(format)) return dayShown(Number(value), format);
    return format.includes('%') ? `${rounded(Number(value) * 100)}%` : rounded(Number(value));
  };
  return [...sheet.matchAll(/<row[^>]*?(?:\/>|>([\s\S]*?)<\/row>)/g)].map(([, row = '']) => {
    const cells: string[] = [];
    for (const [, attributes = '', content = ''] of row.matchAll(/<c\s([^>]*?)(?:\/>|>([\s\S]*?)<\/c>)/g)) {
      const value = plain(/<v>([\s\S]*?)<\/v>/.exec(content)?.[1] ?? '');
      const type = /\bt="(\w+)"/.exec(attributes)?.[1];
      const style = Number(/\bs="(\d+)"/.exec(attributes)?.[1] ?? 0);
      const text =
        type === 's'
          ? (shared[Number(value)] ?? '')
          : type === 'inlineStr'
            ? textsIn(content)
            : shown(value, type, style);
      const column = columnOf(/\br="([A-Z]+)/.exec(attributes)?.[1] ?? '');
      if (column < 100) cells[column] = text;
    }
    return Array.from(cells, (cell) => cell ?? '');
  });
}

function rowsOf(sheet: SheetPayload): string[][] {
  if ('csv' in sheet) return readCsvRows(sheet.csv);
  try {
    return rowsOfWorkbook(Buffer.from(sheet.xlsxBase64, 'base64'));
  } catch {
    return unreadable();
  }
}

/** The columns of a file without a head. */
const USUAL = [
  'question',
  'option 0',
  'option 1',
  'option 2',
  'option 3',
  'answer',
  'explanation',
  'subject',
  'section',
];

function nameOf(head: string) {
  const place = placeNamed(head.trim());
  if (place >= 0) return `option ${place}`;
  return head
    .trim()
    .toLowerCase()
    .replace(/^(body|सवाल|प्रश्न)$/, 'question')
    .replace(/^((correct|right)( answer| option)?|ans|answer key|(सही )?(जवाब|उत्तर)|सही( विकल्प)?)$/, 'answer')
    .replace(/^(why|why it is right|यह सही क्यों है|क्यों|वजह|व्याख्या)$/, 'explanation')
    .replace(/^विषय$/, 'subject')
    .replace(/^(part of the paper|पेपर का हिस्सा)$/, 'section');
}

/** Other words for a column, in a file that has none of its name. */
const ELSE: Record<string, string> = { solution: 'explanation', topic: 'subject' };

function columnsOf(heads: string[]) {
  const names = heads.map(nameOf);
  return names.map((name) => (ELSE[name] && !names.includes(ELSE[name]) ? ELSE[name] : name));
}

/** How many letters each text of a question takes. */
export const LONGEST = { body: 5000, option: 500, more: 2000 };

type RowProblem =
  | 'The question is missing'
  | 'It needs two options at least'
  | 'The right answer is none of the options'
  | 'The question is longer than 5,000 letters'
  | 'An option is longer than 500 letters'
  | 'The explanation, subject or section is longer than 2,000 letters';

const cellIn = (columns: string[], row: string[], name: string) => row[columns.indexOf(name)]?.trim() ?? '';

const optionsIn = (columns: string[], row: string[]) =>
  MARKS.map((_, place) => ({ place, text: cellIn(columns, row, `option ${place}`) })).filter(
    ({ text }) => text,
  );

const isNumber = (answer: string) => /^[\d०-९]$/.test(answer);

/** "B" and "2" may be the second option, or one that reads so: most answers of the file tell which. */
function namesPlaces(columns: string[], rows: string[][]) {
  const answers = rows
    .map((row) => ({ said: cellIn(columns, row, 'answer'), options: optionsIn(columns, row) }))
    .filter(({ said }) => said);
  const words = answers.filter(({ said }) => placeNamed(said) < 0);
  const numbers = answers.filter(({ said }) => isNumber(said));
  const texts = numbers.filter(({ said, options }) => options.some(({ text }) => text === said));
  const byLetter = words.length <= answers.length / 2;
  return { byLetter, byNumber: byLetter && texts.length <= numbers.length / 2 };
}

function questionIn(
  columns: string[],
  row: string[],
  { byLetter, byNumber }: ReturnType<typeof namesPlaces>,
): TestQuestion | RowProblem {
  const cell = (name: string) => cellIn(columns, row, name);
  const body = cell('question');
  const listed = optionsIn(columns, row);
  const said = cell('answer');
  const place = isNumber(said) && !byNumber ? -1 : placeNamed(said);
  const found = [
    listed.findIndex((option) => option.place === place),
    listed.findIndex(({ text }) => text.toLowerCase() === said.toLowerCase()),
  ];
  // "D" is the fourth option also where another one reads "D", as in "Who sits next to A?"
  const answer = (byLetter ? found : found.toReversed()).find((at) => at >= 0) ?? -1;
  if (!body) return 'The question is missing';
  if (listed.length < 2) return 'It needs two options at least';
  if (answer < 0) return 'The right answer is none of the options';
  const more = Object.fromEntries(
    ['explanation', 'subject', 'section'].flatMap((name) => (cell(name) ? [[name, cell(name)]] : [])),
  );
  if (body.length > LONGEST.body) return 'The question is longer than 5,000 letters';
  if (listed.some(({ text }) => text.length > LONGEST.option)) return 'An option is longer than 500 letters';
  if (Object.values(more).some((text) => text.length > LONGEST.more))
    return 'The explanation, subject or section is longer than 2,000 letters';
  return { body, options: listed.map(({ text }) => text), answer, ...more };
}

/** What a file holds: its questions, and the rows that are none. */
export function readQuestions(
  sheet: SheetPayload,
  hasHeader: boolean,
  say: (problem: RowProblem) => string,
): { questions: TestQuestion[]; errors: QuestionImportResult['errors'] } {
  const rows = rowsOf(sheet);
  const columns = hasHeader ? columnsOf(rows[0] ?? []) : USUAL;
  const places = namesPlaces(columns, hasHeader ? rows.slice(1) : rows);
  const questions: TestQuestion[] = [];
  const errors: QuestionImportResult['errors'] = [];
  for (const [at, row] of rows.entries()) {
    if ((hasHeader && at === 0) || row.every((cell) => !cell.trim())) continue;
    if (at > MOST_ROWS) return refuse(422, 'tests.sheet_long', 'A file takes 500 questions');
    const found = questionIn(columns, row, places);
    if (typeof found === 'string') errors.push({ row: at + 1, message: say(found) });
    else questions.push(found);
  }
  return { questions, errors };
}
