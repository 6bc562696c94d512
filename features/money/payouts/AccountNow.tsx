/*
 * Shows a card with the current payout account and its status tag and, while the account's check
 * or a pause is still running, the steps left until money flows. Account and earnings summary come
 * in as props; the summary supplies the date of the next run and whether payouts are paused.
 * `stepsTo` turns status and dates into the rows that the step section draws. Nothing is fetched
 * or stored here.
 */
import { StyleSheet, View } from 'react-native';

import type { EarningsSummary, PayoutAccount } from '@/contract/earnings';
import { payoutAccount } from '@/core/format/payoutAccount';
import { shortDate } from '@/core/format/shortDate';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Tag } from '@/kit/marks/Tag';
import type { StepItem } from '@/kit/rows/StepLine';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import type { Strings } from '@/strings/Strings';

import { payoutDay } from '../earnings/NextPayout';
import { ManageMoney20Section1 as AccountSteps } from './designs/ManageMoney20';
import { HeadTile } from './HeadTile';

const TONES = { pending: 'gold', verified: 'mint', failed: 'danger' } as const;

/**
 * Three steps come back whatever the status, and the status decides the last two. A pending
 * account reads done, now, next; a verified one done, done, now; a failed one done, now, next,
 * with other words in the middle.
 */
function stepsTo({ status, addedAt }: PayoutAccount, ready: string, words: Words): StepItem[] {
  const works = status === 'verified';
  const check: StepItem =
    status === 'failed'
      ? { title: words.unknown, meta: words.unknownMeta, state: 'now' }
      : {
          title: works ? words.works : words.checking,
          meta: works ? undefined : words.checkingMeta,
          state: works ? 'done' : 'now',
        };
  return [
    { title: words.added(shortDate(addedAt)), state: 'done', mark: 'check' },
    check,
    { title: words.ready(ready), state: works ? 'now' : 'next' },
  ];
}

type Words = Strings['earnings']['payout']['account'];

/** Where money goes today and, while that is new, how far its check has come. */
export function AccountNow({ account, e }: { account: PayoutAccount; e: EarningsSummary }) {
  const { earnings, today } = useStrings();
  const hindi = useLocale() === 'hi';
  const words = earnings.payout.account;
  // A verified account still counts as new while payouts are paused, so its steps stay in view
  // until the pause is over.
  const isNew = account.status !== 'verified' || e.payout.state === 'paused';
  return (
    <View>
      <Card style={styles.card}>
        <HeadTile icon="wallet" tone="green" />
        <View style={styles.words}>
          <Text tone="meta" style={typeStyle('meta')}>
            {words.now}
          </Text>
          <Text style={typeStyle('row')}>{payoutAccount(account, today.upi, today.bank)}</Text>
        </View>
        <Tag tone={TONES[account.status]} label={words.status[account.status]} />
      </Card>
      {isNew ? <AccountSteps steps={stepsTo(account, payoutDay(e.payout.nextRunAt, hindi), words)} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
});
