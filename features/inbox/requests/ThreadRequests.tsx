import { StyleSheet, View, ScrollView } from 'react-native';

import type { BrandEnquiry } from '@/contract/brands';
import type { DmMessage } from '@/contract/directMessage';
import { countdown } from '@/core/format/countdown';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Press } from '@/kit/press/Press';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { useNow } from '@/kit/useNow';

import { BrandSummaryCard, DealRequestCard } from './dealCards';
import { PriorityRequestCard } from './PriorityRequestCard';
import { RequestStrip } from './RequestStrip';

interface ThreadRequestsProps {
  enquiry: BrandEnquiry | undefined;
  /** A paid question that later messages have pushed up. */
  question: DmMessage | undefined;
  unfolded: 'deal' | 'question' | null;
  onUnfold: (which: 'deal' | 'question' | null) => void;
  /** Turns to the composer, with these words in it. */
  onWrite: (words: string) => void;
  onRefund: (question: DmMessage) => void;
}

/** What a thread asks of the creator, above its messages: one card, or a strip for each request. */
export function ThreadRequests({
  enquiry,
  question,
  unfolded,
  onUnfold,
  onWrite,
  onRefund,
}: ThreadRequestsProps) {
  const { growth, inbox } = useStrings();
  const now = useNow();
  const card =
    unfolded === 'question' && question ? (
      <PriorityRequestCard
        credits={question.creditsSpent}
        body={question.body}
        windowEndsAt={question.replyWindowEndsAt}
        onRefund={() => onRefund(question)}
      />
    ) : unfolded !== 'deal' || !enquiry ? null : enquiry.status === 'new' ? (
      <DealRequestCard enquiry={enquiry} onCounter={() => onWrite(growth.brand.deals.counterText)} />
    ) : (
      <BrandSummaryCard enquiry={enquiry} onReply={() => onWrite('')} />
    );
  if (card)
    return (
      <View style={[styles.column, styles.unfolded]}>
        <ScrollView style={styles.card}>{card}</ScrollView>
        <Press role="button" feel="wide" aria-label={inbox.foldCard} onPress={() => onUnfold(null)}>
          <MessagesDivider />
        </Press>
      </View>
    );
  if (!enquiry && !question) return null;
  return (
    <View style={[styles.column, styles.strips]}>
      {enquiry ? (
        <RequestStrip
          title={enquiry.brandName}
          amount={enquiry.budgetPaise === null ? undefined : rupees(enquiry.budgetPaise)}
          status={enquiry.status}
          onPress={() => onUnfold('deal')}
        />
      ) : null}
      {question ? (
        <RequestStrip
          gold
          title={inbox.priorityLabel}
          amount={rupees(question.creditsSpent * 100)}
          meta={question.replyWindowEndsAt ? countdown(question.replyWindowEndsAt, now) : undefined}
          onPress={() => onUnfold('question')}
        />
      ) : null}
    </View>
  );
}

function MessagesDivider() {
  const { c } = useTheme();
  const { deals } = useStrings().growth.brand;
  const line = <View style={[styles.rule, { backgroundColor: c.rule }]} />;
  return (
    <View style={styles.divider}>
      {line}
      <Text style={[typeStyle('metaSm'), { color: c.ink3 }]}>{deals.messages}</Text>
      {line}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: 784, alignSelf: 'center', paddingHorizontal: 12 },
  unfolded: { maxHeight: '75%', flexShrink: 1 },
  card: { flexGrow: 0, borderRadius: 20 },
  strips: { gap: 6, paddingBottom: 6 },
  divider: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 12 },
  rule: { flex: 1, height: StyleSheet.hairlineWidth },
});
