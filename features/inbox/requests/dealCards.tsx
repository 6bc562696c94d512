import { StyleSheet, View } from 'react-native';

import type { BrandEnquiry } from '@/contract/brands';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { DealStageButtons } from '@/features/growth/deals/DealStageButtons';
import { StageChip } from '@/features/growth/deals/StageChip';
import { useDealActions } from '@/features/growth/deals/useDealActions';
import { Button } from '@/kit/buttons/Button';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

import { Fact, Field, RequestCard } from './RequestCard';

interface DealProps {
  enquiry: BrandEnquiry;
}

/** An enquiry that waits for the creator's first word. */
export function DealRequestCard({ enquiry, onCounter }: DealProps & { onCounter: () => void }) {
  const { c } = useTheme();
  const { deals } = useStrings().growth.brand;
  const { moveTo, decline } = useDealActions();
  const { id, status, brief, contactName, contactEmail, gstin } = enquiry;
  return (
    <RequestCard band={<DealBand enquiry={enquiry} />} bandTint={c.primarySoft}>
      <Field first label={deals.brief}>
        <Text variant="body">{brief}</Text>
      </Field>
      {contactName || contactEmail || gstin ? (
        <Field label={contactName ? `${deals.contact} · ${contactName}` : deals.contact}>
          {contactEmail ? <Fact label={deals.email} value={contactEmail} /> : null}
          {gstin ? <Fact label={deals.gstin} value={gstin} /> : null}
        </Field>
      ) : null}
      <DealStageButtons
        {...{ status, onCounter }}
        onMove={(to) => moveTo(id, to)}
        onDecline={() => decline(enquiry)}
      />
      <Text variant="m">{deals.acceptHint}</Text>
    </RequestCard>
  );
}

/** A deal that is under way, or over. */
export function BrandSummaryCard({ enquiry, onReply }: DealProps & { onReply: () => void }) {
  const { c } = useTheme();
  const { deals } = useStrings().growth.brand;
  const { reply, replyingId, moveTo, decline, mail } = useDealActions({ onOpenThread: onReply });
  return (
    <RequestCard band={<DealBand enquiry={enquiry} />} bandTint={c.primarySoft}>
      <Field first label={deals.brief}>
        <Text variant="body">{enquiry.brief}</Text>
      </Field>
      <View style={styles.minis}>
        <DealStageButtons
          small
          status={enquiry.status}
          onMove={(to) => moveTo(enquiry.id, to)}
          onDecline={() => decline(enquiry)}
        />
        {enquiry.canDm ? (
          <Button
            variant="mini"
            full={false}
            title={deals.reply}
            loading={replyingId === enquiry.id}
            onPress={() => reply(enquiry)}
          />
        ) : null}
        {enquiry.contactEmail ? (
          <Button variant="mini" full={false} title={deals.writeMail} onPress={() => void mail(enquiry)} />
        ) : null}
      </View>
    </RequestCard>
  );
}

function DealBand({ enquiry: { brandName, budgetPaise, status } }: DealProps) {
  const { deals } = useStrings().growth.brand;
  return (
    <>
      <View style={styles.ends}>
        <Text variant="m">{deals.enquiry}</Text>
        <StageChip status={status} />
      </View>
      <View style={styles.ends}>
        <Text variant="subheading" weight="extrabold" style={styles.name}>
          {brandName}
        </Text>
        {budgetPaise === null ? (
          <Text variant="m">{deals.noBudget}</Text>
        ) : (
          <Text variant="heading" weight="extrabold" style={styles.amount}>
            {rupees(budgetPaise)}
          </Text>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  ends: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  name: { flexShrink: 1 },
  amount: { fontVariant: ['tabular-nums'] },
  minis: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
