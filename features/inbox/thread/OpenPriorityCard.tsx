import { StyleSheet, View } from 'react-native';

import { countdown } from '@/core/format/countdown';
import { rupees } from '@/core/format/rupees';
import { shortDate, timeOf } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ChatHairline } from '@/kit/chat/ChatHairline';
import { useChatLook } from '@/kit/chat/useChatLook';
import { InCardContext } from '@/kit/contexts';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

interface OpenPriorityCardProps {
  credits: number;
  startedAt: string;
  endsAt?: string | null;
  memberName: string;
  /** The moment that it measures from. */
  openedAt: number;
  onRefund?: () => void;
}

/** A paid question that waits: what it brings, and how long there is. */
export function OpenPriorityCard({ startedAt, endsAt, openedAt, ...strip }: OpenPriorityCardProps) {
  if (!endsAt) return <PaidStrip {...strip} when={null} left={null} gone={null} />;
  const [start, end] = [Date.parse(startedAt), Date.parse(endsAt)];
  const isSameDay = new Date(end).toDateString() === new Date(openedAt).toDateString();
  return (
    <PaidStrip
      {...strip}
      when={isSameDay ? timeOf(endsAt) : `${shortDate(endsAt)}, ${timeOf(endsAt)}`}
      left={countdown(endsAt, openedAt)}
      gone={end > start ? Math.min(1, Math.max(0, (openedAt - start) / (end - start))) : 0}
    />
  );
}

interface PaidStripProps extends Pick<OpenPriorityCardProps, 'credits' | 'memberName' | 'onRefund'> {
  when: string | null;
  left: string | null;
  /** The share of the time that has passed. */
  gone: number | null;
}

function PaidStrip({ credits, when, left, gone, memberName, onRefund }: PaidStripProps) {
  const { c } = useTheme();
  const look = useChatLook();
  const words = useStrings().communityLines.dm;
  const small = [typeStyle('metaSm'), { color: c.meta }];
  return (
    <View style={{ backgroundColor: c.sheet }}>
      <View style={styles.row}>
        <Text numberOfLines={1} style={[typeStyle('heading'), styles.whole, { color: look.paid }]}>
          {rupees(credits * 100)}
        </Text>
        <View style={styles.words}>
          <Text numberOfLines={1} style={[typeStyle('itemStrong'), { color: c.ink }]}>
            {words.paidQuestion}
          </Text>
          {when ? <Text style={small}>{words.earnBy(when)}</Text> : null}
        </View>
        {left ? (
          <Text numberOfLines={1} style={[typeStyle('pill'), { color: look.urgent }]}>
            {left}
          </Text>
        ) : null}
        {onRefund ? (
          <InCardContext value>
            <Button variant="mini" full={false} title={words.refundShort} onPress={onRefund} />
          </InCardContext>
        ) : null}
      </View>
      <View style={styles.foot}>
        {gone === null ? null : (
          <View
            role="progressbar"
            aria-label={words.paidQuestion}
            aria-valuemin={0}
            aria-valuemax={100}
            aria-valuenow={Math.round(gone * 100)}
            style={[styles.bar, { backgroundColor: c.hairline }]}
          >
            <View style={[styles.bar, { width: `${gone * 100}%`, backgroundColor: look.urgent }]} />
          </View>
        )}
        <Text style={small}>{words.ifMissed(memberName, credits)}</Text>
      </View>
      <ChatHairline />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12, paddingTop: 10 },
  whole: { flexShrink: 0 },
  words: { flex: 1, minWidth: 0 },
  foot: { gap: 6, paddingHorizontal: 12, paddingTop: 8, paddingBottom: 10 },
  bar: { height: 4, borderRadius: 2 },
});
