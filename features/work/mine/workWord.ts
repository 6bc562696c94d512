/*
 * Reduces a request to one word and derives from it the place in the list, the chip, the icon and
 * the tones. wordOf makes that decision alone; byWord, isInChip and metaOf ask it rather than read
 * the status for themselves, and WORDS holds what belongs to each word.
 */
import type { MyWorkRow, WorkRequestStatus } from '@/contract/workRequests';
import { refundedWords } from '@/core/format/refunded';
import { rupees } from '@/core/format/rupees';
import type { WordTone } from '@/features/market/orders/useOrderWord';
import type { KitIconName } from '@/kit/icons/kitIcons';
import type { TileTone } from '@/kit/theme/tileTones';
import type { Strings } from '@/strings/stringsFor';

import { ymd } from '../thread/workTimes';

/**
 * The order counts: the screen stores the picked chip as an index and lines its counts up by
 * position.
 */
export const CHIPS = ['all', 'needs', 'going', 'done'] as const;
export type WorkChip = (typeof CHIPS)[number];

/** Where a request stands for its member. */
export type WorkWord = 'needs' | 'sent' | 'paid' | 'making' | 'shipped' | 'hold' | 'done' | 'closed';

interface WordLook {
  icon: KitIconName;
  tile: TileTone;
  tag: WordTone;
  chip: WorkChip;
}

/** In the order of the list. */
export const WORDS: Record<WorkWord, WordLook> = {
  needs: { icon: 'file', tile: 'orange', tag: 'red', chip: 'needs' },
  sent: { icon: 'send', tile: 'violet', tag: 'accent', chip: 'going' },
  paid: { icon: 'shield', tile: 'teal', tag: 'accent', chip: 'going' },
  making: { icon: 'palette', tile: 'orange', tag: 'accent', chip: 'going' },
  shipped: { icon: 'truck', tile: 'blue', tag: 'accent', chip: 'going' },
  hold: { icon: 'alert', tile: 'red', tag: 'red', chip: 'going' },
  done: { icon: 'check', tile: 'green', tag: 'green', chip: 'done' },
  closed: { icon: 'x', tile: 'blue', tag: 'grey', chip: 'done' },
};

/**
 * 'delivered' is left out because its word also depends on the delivery. The Record type makes the
 * compiler ask for a word when the contract gains a status.
 */
const WORD_OF: Record<Exclude<WorkRequestStatus, 'delivered'>, WorkWord> = {
  requested: 'sent',
  changes_requested: 'sent',
  quoted: 'needs',
  paid: 'paid',
  in_progress: 'making',
  proof_sent: 'making',
  disputed: 'hold',
  accepted: 'done',
  resolved: 'closed',
  cancelled: 'closed',
  declined: 'closed',
};

/**
 * The turn is tested first, so it wins over whatever the status says. A status outside the known
 * ones finds no entry and gives undefined, which callers must handle.
 */
export function wordOf({
  yourTurn,
  status,
  delivery,
}: Pick<MyWorkRow, 'yourTurn' | 'status' | 'delivery'>): WorkWord | undefined {
  if (yourTurn) return 'needs';
  if (status === 'delivered') return delivery === 'parcel' ? 'shipped' : 'needs';
  return WORD_OF[status];
}

/**
 * Object.keys follows the order in which the words are written, so moving a line in WORDS moves
 * requests in the list.
 */
const order = Object.keys(WORDS);

/** What needs the member first; a word that this app does not know yet last. */
export const byWord = (rows: readonly MyWorkRow[]) => {
  // 'needs' gives 0, 'closed' gives 7, and a row without a word gives 8.
  const placeOf = (row: MyWorkRow) => {
    const word = wordOf(row);
    return word ? order.indexOf(word) : order.length;
  };
  // toSorted leaves the given array as it was, and rows with the same word keep their order.
  return rows.toSorted((a, b) => placeOf(a) - placeOf(b));
};

/**
 * A row without a word is found under 'all' and under no other chip.
 */
export const isInChip = (row: MyWorkRow, chip: WorkChip) => {
  const word = wordOf(row);
  return chip === 'all' || (word !== undefined && WORDS[word].chip === chip);
};

/**
 * An empty text is passed over just like null, since || tests for both.
 */
export const titleOf = ({ requestTitle, brief, styleName }: MyWorkRow) =>
  requestTitle || brief.trim().split('\n')[0]?.trim() || styleName || brief;

/**
 * Parts that are null or empty fall out before the join, so no stray dots appear. A price of 0
 * counts as no price.
 */
export function metaOf(strings: Strings, row: MyWorkRow, isScoped: boolean) {
  const { work } = strings;
  const price = row.pricePaise ? rupees(row.pricePaise) : null;
  const word = wordOf(row);
  const isOver = word === 'done' || word === 'closed';
  return [
    price && row.status === 'quoted' ? work.quoteMeta(price) : price,
    refundedWords(row.refundedPaise, strings),
    row.styleName,
    isScoped ? null : row.communityName,
    row.neededBy && !isOver ? work.neededMeta(ymd(row.neededBy)) : null,
  ]
    .filter(Boolean)
    .join(' · ');
}
