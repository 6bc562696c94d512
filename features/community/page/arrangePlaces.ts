import type { BuyRow, BuySection, BuySectionKey } from '@/features/hub/buy/BuySection';
import { HUB_ORDER } from '@/features/hub/hubPlaces';

const UNRANKED = 99;

/** What the niche features is there for members before anything is in it: some pages take wishes. */
const OPEN_WHILE_EMPTY: ReadonlySet<BuySectionKey> = new Set([...HUB_ORDER, 'recipes', 'itineraries']);

/** It lists nothing itself: its one row leads to the place. */
const isDoor = ({ key, rows }: BuySection) => rows.every((row) => row.key === key && !row.element);

const doorTo = ({ key, label, line, icon, tone, open }: BuySection): BuyRow => ({
  key,
  title: label,
  meta: line,
  verb: '',
  icon,
  tone,
  chevron: true,
  onPress: open,
});

/** Where each place stands on the page. Those without rows to show here share one card of doors. */
export function arrangePlaces(sections: readonly BuySection[], creator: boolean) {
  const filled = sections.filter(({ empty }) => !empty);
  const madeToOrder = filled.find(({ key, offAll }) => key === 'made_to_order' && !offAll);
  const rest = filled.filter((section) => section !== madeToOrder);
  const lists = rest
    .filter((section) => !section.offAll && !isDoor(section))
    .toSorted((a, b) => (a.allRank ?? UNRANKED) - (b.allRank ?? UNRANKED));
  const doors = rest
    .filter((section) => !lists.includes(section))
    .flatMap((section) => {
      if (isDoor(section)) return section.offAll ? [] : section.rows;
      return section.noChip ? [] : [doorTo(section)];
    });
  const addable = sections.filter(({ empty }) => empty);
  const emptyDoors = creator ? [] : addable.filter(({ key }) => OPEN_WHILE_EMPTY.has(key)).map(doorTo);
  return { madeToOrder, lists, doors: [...doors, ...emptyDoors], addable };
}
