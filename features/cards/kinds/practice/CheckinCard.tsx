/*
 * Draws one day of a habit: the head, the reader's own count with dots and streak, and a footer
 * with the others who checked in. The count drives a whole section, so a reader without one sees
 * only head and footer.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useChatLook } from '@/kit/chat/useChatLook';
import { SvgDrawing } from '@/kit/icons/SvgDrawing';
import { ScaledText } from '@/kit/text/ScaledText';
import { useTheme } from '@/kit/theme/useTheme';

import type { HubBodyProps } from '../../frame/hubBody';
import type { Acted } from '../../kit/actions/footData';
import { HubDots } from '../../kit/actions/HubDots';
import { HubFooter } from '../../kit/actions/HubFooter';
import { HubPeople } from '../../kit/pictures/HubPeople';
import { HubSection } from '../../kit/text/HubSection';
import { type HubHeadData, HubTop } from '../../kit/text/HubTop';
import { V8 } from '../../kit/V8';

/**
 * `kicker` is taken out of the head's data because the card builds its own from the check-in word
 * and the day.
 */
export interface CheckinData extends Omit<HubHeadData, 'kicker'>, Acted {
  day: number;
  /**
   * A count of 3 of 5 gives five dots with three filled, under the same count in words.
   */
  mine?: { done: number; of: number } | null;
  /**
   * Shown inside the section for `mine`, so it needs that as well. Zero hides it just as null
   * does.
   */
  streak?: number | null;
  /** The names of those who stand beside `today`. */
  faces?: readonly string[];
  /**
   * Without this text the footer's left side stays empty and `faces` is not used.
   */
  today?: string | null;
}

const FLAME =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><path d="M12 2.5c.6 3.6 2.6 5 4.4 7 1.4 1.6 2.6 3.2 2.6 5.5a7 7 0 0 1-14 0c0-2 .8-3.4 2-4.8.3 1.3 1 2 2 2.3-.4-3.8.4-7.5 3-10z" fill="#F97316" stroke="#F97316" stroke-width="1.5" stroke-linejoin="round"/></svg>';

/**
 * The flame has its colours written into its drawing, while the words change colour with the
 * theme: the urgent colour in the dark, a fixed deep orange in the light.
 */
function Streak({ days }: { days: number }) {
  const { dark, urgent } = useChatLook();
  const words = useStrings().offers.hubV7A;
  return (
    <View style={styles.streak}>
      <SvgDrawing document={FLAME} width={15} height={15} />
      <ScaledText numberOfLines={1} style={[V8.step, { color: dark ? urgent : '#C2410C' }]}>
        {words.streak(days)}
      </ScaledText>
    </View>
  );
}

/** One day of a habit, and how the reader has kept it. */
export function CheckinChannel({ data }: HubBodyProps<CheckinData>) {
  // The count in words is also the label of the dots, so a screen reader hears the same sentence
  // that is printed.
  const { c } = useTheme();
  const words = useStrings().offers.hubV7A;
  const { day, title, line, mine, streak, faces, today, action } = data;
  return (
    <>
      <HubTop head={{ kicker: [words.checkin, words.day(day)], title, line }} />
      {mine ? (
        <HubSection gap={10}>
          <View style={styles.row}>
            <ScaledText numberOfLines={1} style={[V8.step, styles.mine, { color: c.ink }]}>
              {words.youOf(mine.done, mine.of)}
            </ScaledText>
            {streak ? <Streak days={streak} /> : null}
          </View>
          <HubDots total={mine.of} done={mine.done} label={words.youOf(mine.done, mine.of)} />
        </HubSection>
      ) : null}
      <HubFooter left={today ? <HubPeople names={faces} text={today} /> : null} action={action} />
    </>
  );
}

/**
 * `mine` takes the free width, which keeps the streak at the right edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  mine: { flex: 1 },
  streak: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
