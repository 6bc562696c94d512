/*
 * Turns a ledger line into a row and into a press action. The opener gives undefined for a line
 * without an order, so callers can tell rows that lead somewhere from rows that don't. The row
 * works out the moved amount once and takes its direction, colour and signed figure from it, which
 * keeps the three in agreement.
 */
import { useRouter } from 'expo-router';

import type { LedgerLine } from '@/contract/earnings';
import { useTimely } from '@/core/clock/useTimely';
import { type GroupedLine, movedPaise } from '@/core/format/ledgerLines';
import { timeAgo } from '@/core/format/timeAgo';
import { useStrings } from '@/core/locale/useStrings';
import { CreatorMoneyRow } from '@/kit/creatorTools/CreatorMoneyRow';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { lineParts, lineTitle, lineWord, signedRupees } from './ledgerWords';

/** Opens the order behind a line, where it has one. */
export function useOpenLine(communityId: string) {
  const router = useRouter();
  // The community named on the line wins over the one passed in, so a line from another community
  // opens its order there. The argument is used when the line names none.
  return ({ orderId, communityId: own }: LedgerLine) =>
    orderId
      ? () =>
          router.push({
            pathname: '/community/[id]/market/manage/orders/[orderId]',
            params: { id: own ?? communityId, orderId },
          })
      : undefined;
}

/** One movement of the creator's money. */
export function LedgerRow({ line, communityId }: { line: GroupedLine<LedgerLine>; communityId: string }) {
  const { c } = useTheme();
  const { earnings } = useStrings();
  const open = useOpenLine(communityId)(line);
  const moved = movedPaise(line);
  // Zero counts as in: 0 paise gives the mint colour, -500 gives the plain ink and the out mark.
  const isIn = moved >= 0;
  const word = lineWord(line, earnings);
  const time = useTimely((now) => timeAgo(line.occurredAt, now));
  const parts = lineParts(line, earnings);
  return (
    <CreatorMoneyRow
      dir={isIn ? 'in' : 'out'}
      title={line.minutes ? earnings.consultGroup(line.minutes, line.payerName) : lineTitle(line, earnings)}
      sub={word ? `${word} · ${time}` : time}
      right={
        <Text style={[typeStyle('row'), { fontVariant: ['tabular-nums'], color: isIn ? c.mint.ink : c.ink }]}>
          {signedRupees(moved)}
        </Text>
      }
      rightSub={
        parts ? (
          <Text tone="meta" style={typeStyle('meta')}>
            {parts}
          </Text>
        ) : null
      }
      onPress={open}
    />
  );
}
