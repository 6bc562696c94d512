/*
 * Lays out a call with one person: face and name, how the call goes, the free times, and a footer
 * with the price. The consulting card reuses the same body and differs in its kicker alone. Steps
 * and slots each bring a labelled section, which is left out with its label when the list is
 * empty. The compact flag makes the photo smaller, cuts the line to one row and shortens the
 * slots.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Avatar } from '@/kit/people/Avatar';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import type { CompactBodyProps } from '../../frame/compactPair';
import type { Priced } from '../../kit/actions/footData';
import { HubFooter } from '../../kit/actions/HubFooter';
import { type HubStep, stepsOf } from '../../kit/actions/stepsOf';
import { HubChips } from '../../kit/text/HubChips';
import { HubKicker, HubMeta } from '../../kit/text/HubHead';
import { HubSection } from '../../kit/text/HubSection';
import { LabelledSection } from '../../kit/text/LabelledSection';
import { V7Steps } from '../../kit/v7/V7Blocks';

export interface CallCardData extends Priced {
  name: string;
  photo?: string | null;
  kicker?: string | null;
  line?: string | null;
  steps: readonly HubStep[];
  /**
   * Labels ready to show, soonest first if the compact card is to keep the nearest: it takes the
   * first three and drops the rest without a note.
   */
  slots: readonly string[];
}

/** A call with one person: who it is, how it goes, and the next free times. */
export function CallCardBody({ data, compact }: CompactBodyProps<CallCardData>) {
  const { c } = useTheme();
  const words = useStrings().offers.hubV7CA;
  // Price and action come from Priced, the rest from CallCardData itself.
  const { name, photo, kicker, line, steps, slots, price, action } = data;
  return (
    <>
      <HubSection rule={false} gap={12} style={styles.row}>
        <Avatar name={name} uri={photo} size={compact ? 40 : 46} shape="disc" />
        <View style={styles.words}>
          <HubKicker parts={[kicker]} />
          <ScaledText numberOfLines={1} style={[typeStyle('heading'), { color: c.ink }]}>
            {name}
          </ScaledText>
          <HubMeta text={line} lines={compact ? 1 : 2} />
        </View>
      </HubSection>
      {steps.length ? (
        <LabelledSection label={words.howItWorks}>
          <V7Steps items={stepsOf(steps).items} />
        </LabelledSection>
      ) : null}
      {slots.length ? (
        <LabelledSection label={words.nextSlots}>
          <HubChips items={compact ? slots.slice(0, 3) : slots} />
        </LabelledSection>
      ) : null}
      <HubFooter price={price} action={action} />
    </>
  );
}

/**
 * Clears the kicker whatever the caller sent. The spread makes a new object, so the caller's data
 * stays unchanged, and kicker must follow the spread to win over the value in it.
 */
export const ConsultingCall = ({ data, ...rest }: CompactBodyProps<CallCardData>) => (
  <CallCardBody {...rest} data={{ ...data, kicker: null }} />
);

/**
 * The words take the width left beside the photo, so a long name is cut to its one line and does
 * not push past the card.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
