import { isValidPhoneNumber } from 'libphonenumber-js/mobile';

import { readCsvRows } from '@/contract/agreed/csv';
import { INDIA_MS } from '@/contract/agreed/indiaDates';
import { hasCome } from '../frame/indiaDays';
import { isPhone } from '../signIn/otp';

/** How Excel's own files begin, the new ones and the old, read as text. */
const EXCEL = ['PK\u0003\u0004', '\uFFFD\uFFFD\u0011'];

export const isExcelFile = (text: string) => EXCEL.some((sign) => text.startsWith(sign));

const withPlainDigits = (text: string) =>
  text.replaceAll(/[०-९]/g, (digit) => String(digit.charCodeAt(0) - '०'.charCodeAt(0)));

/** Ten digits are an Indian number, also with a 0 before them. After a + or 00 comes the country. */
export function phoneIn(text: string) {
  const written = withPlainDigits(text)
    .trim()
    // Files that guard against formulas put an apostrophe before a +.
    .replace(/^(?:tel:|')/i, '')
    .replace(/\.0$/, '')
    // What is copied from a chat may have signs in it that nobody sees.
    .replaceAll(/[\s().\p{Dash}\p{Cf}]/gu, '');
  const digits = written.replace(/^[+0]+/, '');
  const hasCountry = /^(?:\+|00)[1-9]/.test(written) || digits.length > 10;
  const phone = hasCountry ? `+${digits}` : `+91${digits}`;
  // With a digit too many, an Indian number looks like one from abroad that nobody has.
  return isPhone(phone) && (phone.startsWith('+91') || isValidPhoneNumber(phone)) ? phone : null;
}

const MONTHS = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec'];
const YEAR_FIRST = /^(?<year>\d{4})[/-](?<month>\d{1,2})[/-](?<day>\d{1,2})(?:[ t].*)?$/;
const DAY_FIRST =
  /^(?<day>\d{1,2})[\s./-]+(?<month>\d{1,2}|[a-z]{3,9})[\s./,-]+(?<year>\d{4}|\d{2})(?:,? \d.*)?$/;

const isDay = (text: string) => endOfDayIn(text) !== null;

/** A day that has its month first, with the day first. */
const turned = (text: string) =>
  withPlainDigits(text)
    .trim()
    .replace(/^(\d{1,2})([\s./-]+)(\d{1,2})\b/, '$3$2$1');

/** Whether a column is written the American way: some day in it only reads so, and none only the other way. */
const hasMonthFirst = (days: string[]) =>
  days.some((day) => !isDay(day) && isDay(turned(day))) &&
  !days.some((day) => isDay(day) && !isDay(turned(day)));

/** The last moment of a day in India, written "31-Mar-2027", "31/3/27" or "2027-03-31". */
export function endOfDayIn(text: string) {
  const written = withPlainDigits(text).trim().toLowerCase();
  const found = (YEAR_FIRST.exec(written) ?? DAY_FIRST.exec(written))?.groups;
  if (!found) return null;
  const { year = '', month = '', day = '' } = found;
  const at = /^\d/.test(month) ? Number(month) - 1 : MONTHS.indexOf(month.slice(0, 3));
  const date = new Date(Date.UTC(Number(year.padStart(4, '20')), at, Number(day)));
  // There is no 31 February, and no month 13.
  if (date.getUTCMonth() !== at || date.getUTCDate() !== Number(day)) return null;
  return new Date(date.setUTCHours(23, 59, 59) - INDIA_MS).toISOString();
}

/** The first line tells what stands between the cells. */
function separatorOf(text: string) {
  const line = /.*/.exec(text.trimStart())![0].replaceAll(/"[^"]*"/g, '');
  const count = (sign: string) => line.split(sign).length;
  return [',', ';', '\t'].toSorted((a, b) => count(b) - count(a))[0];
}

const PHONE = /phone|mobile|whatsapp|फोन|मोबाइल|व्हाट्स/i;
const TILL = /(?<!s)till|until|up ?to|expir|\bends?\b|तक|समाप्त|खत्म|एक्सपायर/i;
/** Other names for that day. "Amount due" holds none. */
const DUE =
  /\bdue|valid(?!.*(?:from|start))|renew(?!ed)|next (?:pay|fee|bill)|last da(?:te|y)|देय|ड्यू|वैध|वैलिड|नवीनीकरण|रिन्यू|अगल[ाी] (?:पेमेंट|भुगतान|फीस|शुल्क)|(?:अंतिम|आखिरी) (?:तिथि|तारीख|दिन)/i;
const GROUP = /group|ग्रुप/i;

/** Hindi is typed with the dots below its letters, or without them. */
const withoutDots = (text: string) => text.normalize('NFC').replaceAll('\u093C', '');

/** The column with a heading for phone numbers that has some, else the one that has most. */
function phoneColumn(rows: string[][]) {
  const [head = []] = rows;
  const phones = head.map((_, at) => rows.flatMap((cells) => phoneIn(cells[at] ?? '') ?? []));
  // The long number of a payment looks like a phone number from abroad.
  const counts = phones.map((all) => all.length + all.filter((phone) => phone.startsWith('+91')).length);
  const named = head.flatMap((cell, at) => (PHONE.test(withoutDots(cell)) ? at : []));
  const most = Math.max(...counts);
  return named.find((at) => counts[at]) ?? (most > 0 ? counts.indexOf(most) : (named[0] ?? 0));
}

/** The column with a heading for the last paid day that has some days, whichever way they are written. */
function tillColumn(rows: string[][]) {
  const [head = []] = rows;
  const named = (heading: RegExp) =>
    head.flatMap((cell, at) =>
      heading.test(withoutDots(cell).replaceAll(/_|(?<=[a-z])(?=[A-Z])/g, ' ')) ? at : [],
    );
  const hasDays = (at: number) => rows.some(({ [at]: cell = '' }) => isDay(cell) || isDay(turned(cell)));
  return named(TILL).find(hasDays) ?? named(TILL)[0] ?? named(DUE).find(hasDays) ?? -1;
}

/** How many lines stand above the headings: a title fills one cell. */
function linesAbove(rows: string[][]) {
  const wide = rows.findIndex((cells) => cells.filter((cell) => cell.trim()).length > 1);
  return wide > 0 && !rows.slice(0, wide).flat().some(phoneIn) ? wide : 0;
}

function sheetIn(text: string) {
  const all = readCsvRows(text, separatorOf(text));
  const above = linesAbove(all);
  const rows = all.slice(above);
  const [head = []] = rows;
  const isNamed = head.some((cell) =>
    [PHONE, TILL, GROUP].some((heading) => heading.test(withoutDots(cell))),
  );
  const hasHead = !head.some(phoneIn) && (isNamed || !/\d/.test(withPlainDigits(head.join(' '))));
  return { above, rows, head, hasHead, tillAt: hasHead ? tillColumn(rows) : -1 };
}

/** The top of a column with days to come, in a list that calls none of them the last paid one. */
export function unnamedDays(text: string) {
  const { above, rows, head, tillAt } = sheetIn(text);
  const isToCome = (cell = '') => {
    const end = endOfDayIn(cell) ?? endOfDayIn(turned(cell));
    return end !== null && !hasCome(end);
  };
  const top = head.find((_, at) => rows.some(({ [at]: cell }) => isToCome(cell)));
  return tillAt < 0 && top !== undefined ? { line: above + 1, value: top.trim() } : null;
}

/** Each line of a list of people, as it is written. */
export function readMoveList(text: string) {
  const { above, rows, head, hasHead, tillAt } = sheetIn(text);
  const phoneAt = phoneColumn(rows);
  const groupAt = hasHead ? head.findIndex((cell) => GROUP.test(cell)) : -1;
  const isTurned = hasMonthFirst(rows.map((cells) => cells[tillAt] ?? ''));
  return rows.flatMap((cells, at) => {
    const cell = (column: number) => cells[column]?.trim() ?? '';
    if ((hasHead && at === 0) || cells.every((each) => !each.trim())) return [];
    const written = cell(tillAt);
    const till = isTurned && isDay(turned(written)) ? turned(written) : written;
    return [{ line: above + at + 1, phone: cell(phoneAt), till, group: cell(groupAt) }];
  });
}
