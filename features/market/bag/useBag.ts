/*
 * Keeps the bag in a store that is backed by a stored list. All actions go through `change`, and
 * the list answers by calling back with the new lines and whether the stored ones have been read,
 * which is what sets the state. Actions on single lines pass through `edit`, where a line with
 * nothing left disappears. Reading starts as soon as the module is loaded.
 */
import { create } from 'zustand';

import type { MarketItem } from '@/contract/market';
import { storedList } from '@/core/cache/storedList';

import { type BagLine, type LineId, sameLine } from './bagLines';

interface Bag {
  /** All of one community. */
  lines: BagLine[];
  /**
   * False until the stored lines have been read; an empty bag before that may only mean that it
   * isn't known yet.
   */
  hydrated: boolean;
  hydrate: () => Promise<void>;
  /** Takes the place of another community's lines. */
  add: (line: BagLine) => void;
  setUnitPrice: (productId: string, variantId: string | null, unitPricePaise: number) => void;
  /**
   * Zero or less takes the line out. The number is set as given, without an upper limit.
   */
  setQuantity: (productId: string, variantId: string | null, quantity: number) => void;
  remove: (productId: string, variantId: string | null) => void;
  noteOrder: (orderId: string, ordered: readonly LineId[]) => void;
  /** What was ordered leaves; what has been added since stays. */
  takeOut: (ordered: readonly MarketItem[]) => void;
  clear: () => void;
}

/**
 * Joins a line with its equal: 2 at 500 and 3 at 900 become 5 at 500. The old line keeps its name,
 * price and photo; a new coupon replaces the old one, but a missing one doesn't erase it. Files
 * stay at 1.
 */
function withLine(lines: BagLine[], line: BagLine) {
  const kept = lines.filter(({ communityId }) => communityId === line.communityId);
  const old = kept.find((each) => sameLine(each, line));
  const quantity = line.physical ? (old?.quantity ?? 0) + line.quantity : 1;
  return old
    ? kept.map((each) => (each === old ? { ...old, quantity, coupon: line.coupon ?? old.coupon } : each))
    : [...kept, { ...line, quantity }];
}

/**
 * Fractions and NaN are turned down as well, since counts and paise are whole numbers.
 */
const isLine = ({ communityId, productId, name, quantity, unitPricePaise }: Partial<BagLine>) =>
  [communityId, productId, name].every((text) => typeof text === 'string') &&
  [quantity, unitPricePaise].every(Number.isInteger);

/** The bag belongs to the phone: it stays on sign-out. */
export const useBag = create<Bag>((set) => {
  const { change, hydrate } = storedList<BagLine>('zelmora.bag', isLine, (lines, hydrated) =>
    set({ lines, hydrated }),
  );
  const edit = (edited: (line: BagLine) => BagLine) =>
    change((lines) => lines.map(edited).filter(({ quantity }) => quantity > 0));
  const patch = (id: LineId, fields: Partial<BagLine>) =>
    edit((line) => (sameLine(line, id) ? { ...line, ...fields } : line));
  return {
    lines: [],
    hydrated: false,
    hydrate,
    add: (line) => change((lines) => withLine(lines, line)),
    setUnitPrice: (productId, variantId, unitPricePaise) =>
      patch({ productId, variantId }, { unitPricePaise }),
    setQuantity: (productId, variantId, quantity) => patch({ productId, variantId }, { quantity }),
    remove: (productId, variantId) => patch({ productId, variantId }, { quantity: 0 }),
    noteOrder: (orderId, ordered) =>
      edit((line) => (ordered.some((item) => sameLine(item, line)) ? { ...line, orderId } : line)),
    takeOut: (ordered) =>
      edit((line) => {
        // What remains of a line was not part of that order, so it loses its `orderId`.
        const item = ordered.find((each) => sameLine(each, line));
        return item ? { ...line, quantity: line.quantity - item.quantity, orderId: undefined } : line;
      }),
    clear: () => change(() => []),
  };
});

void useBag.getState().hydrate();

/**
 * The filter stands outside the selector because it makes a new array each time; inside, zustand
 * would see a change on every read.
 */
export const useBagLines = (communityId: string) =>
  useBag((bag) => bag.lines).filter((line) => line.communityId === communityId);
