import { useQueryClient } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { ConsultSession } from '@/contract/consults';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { creditRupees, paysLeast } from '../billing';
import { rateChat, showSession } from '../chat/consultChat';
import { clock, freeWords } from '../consultTimes';
import { BillLine, BillTotal, Hair } from '../pieces/bill';
import { Stars } from './Stars';

/** What an ended chat came to, and how the member found it. */
export function ReceiptCard({ communityId, session }: { communityId: string; session: ConsultSession }) {
  const { c } = useTheme();
  const words = useStrings().consult.receipt;
  const client = useQueryClient();
  const rate = useMutation({
    mutationFn: (stars: number) => rateChat(communityId, session.id, { stars }),
    onSuccess: (rated) => showSession(client, communityId, rated),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  const { billedMinutes, billedCredits, refundedCredits, creditsPerMinute, paisePerCredit } = session;
  const { freeSeconds } = session;
  const free = freeSeconds % 60 === 0 ? words.minutes(freeSeconds / 60) : freeWords(freeSeconds);
  const { startedAt, endedAt } = session;
  // As the meter showed it: each minute that began is paid.
  const seconds = startedAt && endedAt ? (Date.parse(endedAt) - Date.parse(startedAt)) / 1000 : 0;
  const billed = paysLeast(session) ? words.least : words.billed;
  const stars = rate.isPending ? rate.variables : (session.rating?.stars ?? null);
  return (
    <Card>
      <BillLine label={words.talked} value={words.minutes(clock(seconds))} />
      {freeSeconds > 0 && free ? <BillLine label={words.free} value={free} free /> : null}
      {billedMinutes > 0 ? (
        <BillLine label={billed(billedMinutes, creditsPerMinute)} value={words.credits(billedCredits)} />
      ) : null}
      {refundedCredits > 0 ? (
        <BillLine label={words.refunded} value={words.credits(refundedCredits)} free />
      ) : null}
      <BillTotal label={words.total} value={creditRupees(billedCredits - refundedCredits, paisePerCredit)} />
      {startedAt ? (
        <>
          <Hair gap={0} />
          <View style={styles.rate}>
            <Text style={[typeStyle('meta'), { color: c.meta }]}>{words.rate}</Text>
            <Stars value={stars} disabled={rate.isPending} onRate={(picked) => rate.mutate(picked)} />
          </View>
        </>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({ rate: { alignItems: 'center', gap: 6 } });
