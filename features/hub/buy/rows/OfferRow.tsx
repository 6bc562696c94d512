import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/kit/buttons/Button';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Row } from '@/kit/rows/Row';
import { wordsIn } from '@/kit/text/spoken';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

export interface OfferWords {
  title: string;
  meta?: ReactNode;
  /** The word on the small button; without one there is no button. */
  mini?: string;
  onPress: () => void;
  onPressIn?: () => void;
}

interface OfferRowProps extends OfferWords {
  leading: ReactNode;
  /** The day that a calendar leaf shows there: screen readers pass over the leaf. */
  day?: string;
  /** What is cut to one line. */
  cut?: 'meta' | 'all';
  /** A second block below the meta line. */
  under?: ReactNode;
  /** Stands where there is no button. */
  right?: ReactNode;
  chevron?: boolean;
}

export function MetaWords({ lines, children }: { lines?: number; children: ReactNode }) {
  const { c } = useTheme();
  return (
    <Text numberOfLines={lines} style={[styles.meta, { color: c.meta }]}>
      {children}
    </Text>
  );
}

/** Green words within a meta line. */
export function GoodNews({ text }: { text: string }) {
  const { c } = useTheme();
  return <Text style={{ color: c.mint.ink }}>{text}</Text>;
}

/** What all rows of things on offer share: the row and its button do the same. */
export function OfferRow(props: OfferRowProps) {
  const { leading, day, title, meta, cut, under, mini, right, chevron, onPress, onPressIn } = props;
  const press = { onPress, onPressIn };
  const below = (
    <>
      {meta ? <MetaWords lines={cut ? 1 : 4}>{meta}</MetaWords> : null}
      {under}
    </>
  );
  return (
    <Row
      {...press}
      {...(day && { accessibilityLabel: wordsIn([title, day, below]) })}
      leading={leading}
      title={title}
      meta={meta || under ? below : undefined}
      wrap={cut !== 'all'}
      topAligned={Boolean(under)}
      chevron={chevron}
      right={
        mini ? (
          <Button
            {...press}
            variant="mini"
            title={mini}
            accessibilityLabel={[mini, title, day].filter(Boolean).join(', ')}
          />
        ) : (
          right
        )
      }
    />
  );
}

interface UnderProps {
  /** From 0 to 1. */
  value: number;
  scarce?: boolean;
  children?: ReactNode;
}

/** A thin bar, with its tags and words on the line beneath. */
export const Under = ({ value, scarce, children }: UnderProps) => (
  <View style={styles.under}>
    <ProgressBar value={value} height={4} tone={scarce ? 'scarce' : 'accent'} />
    {children ? <View style={styles.line}>{children}</View> : null}
  </View>
);

const styles = StyleSheet.create({
  meta: typeStyle('rowSub'),
  under: { marginTop: 8, gap: 8 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
});
