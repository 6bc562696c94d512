import type { Group } from '@/contract/group';

import type { BuySection } from '../BuySection';
import { PLACE_MARKS } from '../placeMarks';
import { ApplyRow } from '../rows/wordRows';
import { type Dressing, newRow } from './Dressing';

/** The groups that take members by application; no section without one. */
export function mastermindSection(groups: readonly Group[], dressing: Dressing): BuySection[] {
  const { creator, creatorName, creatorPhoto, strings, go } = dressing;
  const words = strings.nicheB.mastermind;
  const circles = groups.flatMap((group) =>
    group.mastermind && !group.archivedAt ? { ...group, seats: group.mastermind.seats } : [],
  );
  const [first] = circles;
  if (!first) return [];
  const open = ({ id, membership }: Group) =>
    go(creator || membership === 'active' ? `groups/${id}` : `groups/${id}/join`);
  const section: BuySection = {
    ...PLACE_MARKS.mastermind,
    key: 'mastermind',
    label: words.title,
    line: words.seats(first.seats),
    rows: [],
    empty: false,
    products: false,
    open: () => open(first),
  };
  const rows = circles.map((group) =>
    newRow(
      section,
      group.id,
      group.name,
      () => open(group),
      (row) => (
        <ApplyRow
          {...row}
          line={words.seats(group.seats)}
          tail={` · ${words.byApplication}`}
          applied={creator || group.membership === 'active' || group.membership === 'pending'}
          photo={creatorPhoto}
          creatorName={creatorName}
        />
      ),
    ),
  );
  return [{ ...section, rows }];
}
