// What the cards of the day read out of a post.
import type { GroupMessage } from '@/contract/groupMessage';
import { rupees } from '@/core/format/rupees';
import { fieldsOf, listOf, numberOf, textOf } from '@/core/posts/payloadFields';

import { linesOf } from '../../posts/linesOf';
import type { WidgetLook } from '../WidgetItem';

type Post = Pick<GroupMessage, 'body' | 'payload'>;

/** "Lunch: dal and rice" */
export const mealRows = (body: string | null) =>
  linesOf(body).flatMap((line) => {
    const [, label, text] = /^([^:]{1,16}):\s*(.+)$/.exec(line) ?? [];
    return label && text ? [{ label: label.trim(), text }] : [];
  });

const piecesOf = (payload: Post['payload']) => listOf(payload?.tags).map(fieldsOf);

export function lookOf({ payload }: Pick<Post, 'payload'>): WidgetLook | undefined {
  const assetId = textOf(payload?.imageAssetId);
  if (!assetId) return undefined;
  const pieces = piecesOf(payload);
  const prices = pieces.map(({ pricePaise }) => numberOf(pricePaise));
  const totalPaise = prices.reduce((sum: number, paise) => sum + (paise ?? 0), 0);
  return {
    assetId,
    dots: pieces.flatMap(({ x, y }) => (typeof x === 'number' && typeof y === 'number' ? [{ x, y }] : [])),
    prices: prices.map((paise) => (paise === undefined ? undefined : rupees(paise))),
    total: totalPaise > 0 ? rupees(totalPaise) : undefined,
  };
}

/** The products of a look in their order; else the lines under the first, without their numbers. */
export const routineSteps = ({ body, payload }: Post) =>
  payload?.type === 'look'
    ? piecesOf(payload).flatMap(({ product }) => textOf(product) ?? [])
    : linesOf(body)
        .slice(1)
        .map((line) => line.replace(/^(\d+[.)]|[-•*])\s+/, ''));

/** The whole years that a text names: "3 to 5 yrs", "Up to 5", "Under 1", "13+", "6 to 18 months", "6m+". */
function yearsOf(text: string) {
  const isMonths = /month|\d ?mo?s?\b|महीन|माह/i.test(text);
  const numbers = [...text.matchAll(/(\d+(?:\.\d+)?)\s*(y|साल|वर्ष)?/gi)].map(
    ([, number, years]) => Number(number) / (isMonths && !years ? 12 : 1),
  );
  const [first, second] = numbers;
  if (first === undefined) return null;
  if (/under|below|से कम/i.test(text)) return { from: 0, to: Math.ceil(first) - 1 };
  if (/up ?to|तक/i.test(text) && second === undefined) return { from: 0, to: Math.floor(first) };
  const isOpen = /\+|\band up|above|over|से ऊपर|से बड़े/i.test(text);
  return { from: Math.floor(first), to: isOpen ? Infinity : Math.floor(second ?? first) };
}

/** An activity without an age fits every child, and every activity fits while the age is not known. */
export function fitsAge(ageBand: string | null, answer: string | null | undefined) {
  const [band, child] = [yearsOf(ageBand ?? ''), yearsOf(answer ?? '')];
  return !band || !child || (band.from <= child.to && child.from <= band.to);
}
