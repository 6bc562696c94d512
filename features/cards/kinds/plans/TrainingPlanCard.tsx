/*
 * Draws a training plan: head, a strip of phases, rows of facts and a footer with the price. The
 * strip is a row in which each phase's weeks serve as its flex share, so the plan's timeline can
 * be read from the widths.
 */
import { StyleSheet, View } from 'react-native';

import { useChatColours } from '@/kit/chat/useChatColours';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import type { HubBodyProps } from '../../frame/hubBody';
import type { Priced } from '../../kit/actions/footData';
import { HubFooter } from '../../kit/actions/HubFooter';
import { type HubFactRow, HubFacts } from '../../kit/text/HubFacts';
import { HubSection } from '../../kit/text/HubSection';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';

interface Phase {
  title: string;
  meta: string;
  /**
   * Used directly as the flex value. Phases of 4 and 8 weeks share the row, less the gap, as one
   * third and two thirds. A phase of 0 weeks would get no share.
   */
  weeks: number;
}

export interface TrainingPlanData extends HubHeadData, Priced {
  phases: readonly Phase[];
  facts: readonly HubFactRow[];
}

/** Each phase is as wide as it is long. */
function Phases({ phases }: { phases: readonly Phase[] }) {
  const { c } = useTheme();
  // Colours go by position: the first bar takes ring, the second accent, and from the third on the
  // lookup gives undefined and falls back to solid.
  const { ring, accent, solid } = useChatColours();
  return (
    <HubSection gap={4} style={styles.strip}>
      {phases.map(({ title, meta, weeks }, at) => (
        <View key={at} style={[styles.phase, { flex: weeks }]}>
          <View style={[styles.bar, { backgroundColor: [ring, accent][at] ?? solid }]} />
          <ScaledText numberOfLines={1} style={[typeStyle('row'), { color: c.ink }]}>
            {title}
          </ScaledText>
          <ScaledText numberOfLines={1} style={[typeStyle('rowSub'), { color: c.meta }]}>
            {meta}
          </ScaledText>
        </View>
      ))}
    </HubSection>
  );
}

/**
 * With no phases the strip is left out altogether, so no empty section stands between head and
 * facts.
 */
export const TrainingPlanChannel = ({ data }: HubBodyProps<TrainingPlanData>) => (
  <>
    <HubTop head={data} />
    {data.phases.length ? <Phases phases={data.phases} /> : null}
    <HubFacts rows={data.facts} />
    <HubFooter price={data.price} action={data.action} />
  </>
);

/**
 * The minWidth of 0 lets a phase be narrower than its text, so a long title is cut to its one line
 * and the widths keep to the weeks.
 */
const styles = StyleSheet.create({
  strip: { flexDirection: 'row' },
  phase: { minWidth: 0 },
  bar: { height: 8, marginBottom: 6, borderRadius: 4 },
});
