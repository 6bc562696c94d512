/*
 * Turns a moderation desk row of one of four kinds into the same list row: a title, a subtitle, a
 * tag and a time. A hook picks the words by kind and the component adds the time, selection and
 * press handling.
 */
import { shortDate } from '@/core/format/shortDate';
import { timeAgo } from '@/core/format/timeAgo';
import { useStrings } from '@/core/locale/useStrings';
import type { DeskLane } from '@/features/desk/lanes';
import type { DeskRow } from '@/features/desk/RequestRow';
import { nameOf } from '@/features/moderation/nameOf';
import { CardCell } from '@/kit/cards/CardCell';
import { ListRow } from '@/kit/rows/ListRow';

interface MasterRowProps {
  row: DeskRow;
  /** The lane that the list is of. */
  tab: DeskLane;
  selected?: boolean;
  first?: boolean;
  last?: boolean;
  onPress: (row: DeskRow) => void;
}

/**
 * The strings are read before the switch, so the hook runs for each kind alike. An action without
 * a translation shows its raw name. A queue item without a message falls back to the kind of its
 * subject, but an empty message body stays empty because `??` replaces just null and undefined.
 */
function useWordsOf(row: DeskRow) {
  const { moderation, modq } = useStrings();
  const actions: Record<string, string> = moderation.action;
  switch (row.kind) {
    case 'queue': {
      const { decision, message, member } = row.item;
      const tag = actions[decision.action] ?? decision.action;
      return { title: nameOf(member), subtitle: message?.body ?? decision.subjectKind, tag };
    }
    case 'appeal': {
      const { decision, text, member } = row.item;
      return { title: nameOf(member), subtitle: text, tag: actions[decision.action] ?? decision.action };
    }
    case 'access':
      return { title: nameOf(row.item), subtitle: modq.wantsIn(row.item.groupName), tag: modq.accessTag };
    // A missing order, or one without a number, gets the general order tag.
    case 'order': {
      const { requester, subject, order } = row.item;
      const tag = order?.number ? modq.orderNumber(order.number) : modq.orderTag;
      return { title: nameOf(requester), subtitle: subject, tag };
    }
  }
}

/** One row of a list whose cards open beside it. */
export function MasterRow({ row, tab, selected, first, last, onPress }: MasterRowProps) {
  const words = useWordsOf(row);
  // Appeals in their own lane show the escalation date; the same appeal in another lane shows its
  // age. Keeping the test in a const also narrows `row`, which makes `escalateAt` readable below.
  const isDue = row.kind === 'appeal' && tab === 'appeals';
  return (
    <CardCell first={first} last={last}>
      <ListRow
        {...words}
        tagTone="line"
        meta={isDue ? shortDate(row.item.escalateAt) : timeAgo(row.at)}
        selected={selected}
        last={last}
        onPress={() => onPress(row)}
      />
    </CardCell>
  );
}
