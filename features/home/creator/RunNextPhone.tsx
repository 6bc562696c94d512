import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TodayInsights } from '@/contract/creator';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Press } from '@/kit/press/Press';
import { Hair } from '@/kit/rows/Hair';
import { FitText } from '@/kit/text/FitText';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { MetaWrap } from './MetaWrap';

export interface RunNextItem {
  title: string;
  meta: string;
  act: string;
  short?: string;
  urgent: boolean;
}

interface FigureProps {
  value: string;
  label: string;
  first?: boolean;
  onPress?: () => void;
}

function Figure({ value, label, first, onPress }: FigureProps) {
  const { c } = useTheme();
  const style = [styles.figure, first ? styles.first : { borderLeftWidth: 1, borderColor: c.hairline }];
  const words = (
    <>
      <FitText style={typeStyle('stat')}>{value}</FitText>
      <FitText least={0.8} tone="meta" style={typeStyle('statLabel')}>
        {label}
      </FitText>
    </>
  );
  return onPress ? (
    <Press role="button" onPress={onPress} style={style}>
      {words}
    </Press>
  ) : (
    <View style={style}>{words}</View>
  );
}

/** Nobody knows yet: "₹0 earned" would be untrue. */
const UNKNOWN = '–';

interface RunNextPhoneProps<Next> {
  d?: Partial<Pick<TodayInsights, 'joinsToday' | 'salesToday'>>;
  /** Null while nobody knows. */
  todo: number | null;
  next?: Next;
  onStep: (next: Next) => void;
  onEarned?: () => void;
  /** In place of the next step. */
  instead?: ReactNode;
}

/** Today's figures of a community, and what to do next there. */
export function RunNextPhone<Next extends RunNextItem>({
  d,
  todo,
  next,
  onStep,
  onEarned,
  instead,
}: RunNextPhoneProps<Next>) {
  const { final1121Home, shell, today } = useStrings();
  const { home } = shell;
  return (
    <View>
      <View style={styles.figures}>
        <Figure
          first
          value={d ? rupees(d.salesToday?.netPaise ?? 0) : UNKNOWN}
          label={today.earnedToday}
          onPress={onEarned}
        />
        <Figure value={d ? `+${d.joinsToday ?? 0}` : UNKNOWN} label={home.joined} />
        <Figure value={String(todo ?? UNKNOWN)} label={final1121Home.toDo} />
      </View>
      <Hair />
      <View style={styles.next}>
        {instead ?? (
          <>
            <View style={styles.words}>
              <Text variant="rowTitle">{next?.title ?? home.nextAllDoneTitle}</Text>
              <MetaWrap text={next?.meta ?? home.nextAllDoneMeta} />
            </View>
            {next ? (
              <Button
                variant="mini"
                on="card"
                miniTone={next.urgent ? 'p' : 'soft'}
                title={next.short ?? next.act}
                accessibilityLabel={next.act}
                onPress={() => onStep(next)}
              />
            ) : null}
          </>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  figures: { flexDirection: 'row', paddingBottom: 14 },
  figure: { flex: 1, minWidth: 0, paddingLeft: 16, paddingRight: 8, gap: 2 },
  // Money is the longest of them.
  first: { flex: 1.4 },
  next: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 72,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  words: { flex: 1, minWidth: 0, gap: 1 },
});
