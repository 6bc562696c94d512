import { isUnclear } from '@/core/api/isUnclear';
import { sameValue } from '@/core/writes/sameValue';
import { foundAfter } from '@/core/writes/sendOnce';

interface Creation<Item> {
  create: () => Promise<Item>;
  /**
   * Tells what this very creation would have made, by all that was sent (`says`): a colleague may make something of the
   * same name at the same moment, which is neither changed nor taken back.
   */
  isIt: (item: Item) => boolean;
  /**
   * Brings a thing that an earlier try has made up to what the form holds now. Without it, what the form says
   * otherwise by now is made beside it.
   */
  change?: (item: Item) => Promise<Item>;
  /** What can't be changed later. */
  sent?: unknown;
  /** Takes back what an earlier try has made with something else in `sent`. */
  takeBack?: (item: Item) => Promise<unknown>;
}

/** In place of `sent`, for what is being taken back: no later try may take it for its own. */
const GOING = Symbol('going');

/**
 * A creation that got no answer may have arrived: the next one first looks for it among what is new in `list`, and
 * fails rather than guess. A form keeps one of these for as long as it is open.
 */
export function createOnce<Item extends { id: string }>(list: () => Promise<Item[]>) {
  let known: Set<string> | undefined;
  const unanswered: (Pick<Creation<Item>, 'isIt' | 'sent'> & { error: object; id?: string })[] = [];
  return async ({ create, isIt, change, sent, takeBack }: Creation<Item>) => {
    const items = await list();
    const before = (known ??= new Set(items.map(({ id }) => id)));
    const madeBy = ({ id, isIt: fits }: (typeof unanswered)[number]) =>
      items.find((item) => !before.has(item.id) && (id ? item.id === id : fits(item)));
    const lost = unanswered.findLast(madeBy);
    const made = lost && madeBy(lost);
    // Once found, it is known by its id: a change without an answer may have arrived, too.
    if (made) {
      lost.id = made.id;
      foundAfter(lost.error);
    }
    if (made && !sameValue(lost.sent, sent)) {
      lost.sent = GOING;
      await takeBack?.(made);
      before.add(made.id);
    } else if (made && (change || sent !== undefined || isIt(made))) return change ? change(made) : made;
    return create().catch((error: object) => {
      if (isUnclear(error)) unanswered.push({ isIt, sent, error });
      throw error;
    });
  };
}

/** For a page on which one thing after the other is made: none of them is the other one changed. */
export function createEachOnce<Item extends { id: string }>(list: () => Promise<Item[]>) {
  let once = createOnce(list);
  return async (creation: Omit<Creation<Item>, 'change'>) => {
    const made = await once(creation);
    once = createOnce(list);
    return made;
  };
}
