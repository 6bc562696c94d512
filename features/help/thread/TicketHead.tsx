import { useRouter } from 'expo-router';
import { View } from 'react-native';

import type { SupportTicket } from '@/contract/help';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { SegmentedProgress } from '@/kit/figures/SegmentedProgress';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { newRequestHref } from '../helpWays';
import { isDoneRequest, stepsOf } from '../requestRules';
import { useReplyBy, useTicketStatus } from './ticketWords';

/** How far a request has come, and what was paid for it. */
export function TicketHead({ ticket }: { ticket: SupportTicket }) {
  const { c } = useTheme();
  const router = useRouter();
  const { help } = useStrings();
  const wordOf = useTicketStatus();
  const replyBy = useReplyBy();
  const { status, respondBy, overdue, quotePaise, quoteOrderId, communityId, category, subject } = ticket;
  const { steps, at } = stepsOf(ticket);
  const { word, ink } = overdue ? { word: help.overdue, ink: c.red.ink } : wordOf(status);
  // A seller can call settled what is not: the money is theirs soon after.
  const mayEscalate = overdue || (category === 'order' && isDoneRequest(status));
  const isDue = respondBy && !overdue && !isDoneRequest(status) && status !== 'waiting_on_user';
  return (
    <View style={{ gap: 8, paddingBottom: 8 }}>
      <Card>
        <Text style={[typeStyle('row'), { color: c.meta }]}>
          <Text style={[typeStyle('rowUnread'), { color: ink }]}>{word}</Text>
          {isDue ? ` · ${replyBy(respondBy)}` : null}
        </Text>
        <SegmentedProgress
          steps={steps.length}
          current={at + 1}
          names={steps.map((step) => help.steps[step])}
        />
        {mayEscalate && communityId ? (
          <Button
            variant="mini"
            miniTone="soft"
            title={help.toPlatform}
            onPress={() =>
              router.push(
                newRequestHref({
                  target: 'platform',
                  category: category === 'order' ? 'payment' : 'report',
                  subject,
                }),
              )
            }
          />
        ) : null}
      </Card>
      {quoteOrderId && quotePaise ? (
        <Note
          tone="mint"
          kitIcon="check"
          title={help.paid(rupees(quotePaise))}
          text={isDoneRequest(status) ? undefined : help.paidBody}
        />
      ) : null}
    </View>
  );
}
