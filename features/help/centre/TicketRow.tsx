import type { SupportTicket } from '@/contract/help';
import { useTimely } from '@/core/clock/useTimely';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { timeAgo } from '@/core/format/timeAgo';
import { useStrings } from '@/core/locale/useStrings';
import { CardCell } from '@/kit/cards/CardCell';
import { Tag } from '@/kit/marks/Tag';
import { Hair } from '@/kit/rows/Hair';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { isDoneRequest } from '../requestRules';

interface TicketRowProps {
  /** The first and the last of a run close its card. */
  row: { t: SupportTicket; first: boolean; last: boolean };
  onOpen: (ticket: SupportTicket) => void;
  onPressIn: (ticket: SupportTicket) => void;
}

/** One of a creator's own requests. */
export function TicketRow({ row: { t, first, last }, onOpen, onPressIn }: TicketRowProps) {
  const { c } = useTheme();
  const { help } = useStrings();
  const words: Partial<Record<string, string>> = help.status;
  const isDone = isDoneRequest(t.status);
  const age = useTimely((now) => timeAgo(t.updatedAt, now));
  const parts = [
    t.overdue ? help.overdue : (words[t.status] ?? t.status),
    t.quotePaise ? help.quote(rupees(t.quotePaise)) : null,
    !isDone && t.respondBy ? help.respondBy(shortDate(t.respondBy)) : age,
  ];
  const { ink } = t.overdue ? c.red : isDone ? c.mint : c.gold;
  return (
    <CardCell first={first} last={last}>
      {first ? null : <Hair />}
      <Row
        chevron
        unread
        title={t.subject}
        meta={
          <Text numberOfLines={1} style={[typeStyle('rowSub'), { color: ink }]}>
            {parts.filter(Boolean).join(' · ')}
          </Text>
        }
        right={t.status === 'waiting_on_user' ? <Tag tone="mint" label={help.newReply} /> : null}
        onPressIn={() => onPressIn(t)}
        onPress={() => onOpen(t)}
      />
    </CardCell>
  );
}
