/*
 * Draws the answers of a poll in two looks, `PillRow` for one line and `BarRow` for longer words.
 * Both hand their props on to `Row`, which does the pressing and the words for screen readers, and
 * put a `Fill`, the text, a mark and the percentage inside. Colours follow one order in both: a
 * verdict of right or wrong wins over the lead, and the lead over the plain tint.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useChatColours } from '@/kit/chat/useChatColours';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { CHAT } from '@/kit/theme/chatLook';
import { rgba } from '@/kit/theme/colour';
import { font } from '@/kit/theme/font';
import { fs, lh } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';

import { Fill } from './Fill';
import type { PollOption } from './pollView';

export interface OptionRowProps {
  option: PollOption;
  showsResults: boolean;
  /**
   * Without marks, the leading answer then gets a tick as well.
   */
  locked: boolean;
  /** It does not vote. It can still be pressed, to be told why. */
  disabled: boolean;
  onPress: () => void;
}

interface RowProps extends OptionRowProps {
  style: StyleProp<ViewStyle>;
  /**
   * Whether a press fades the row; a disabled row does not fade either way.
   */
  dims: boolean;
  children: ReactNode;
}

/**
 * `disabled` reaches screen readers and the look, but not `Press` itself. `onPress` therefore
 * still runs on a disabled row, and the caller has to decide that no vote comes of it.
 */
function Row({ option, showsResults, disabled, onPress, style, dims, children }: RowProps) {
  const { postLines } = useStrings();
  // Screen readers hear the percentage only once results are shown, so the label gives nothing
  // away before.
  const name = option.mine ? postLines.yourVote(option.text) : option.text;
  return (
    <Press
      feel="none"
      role="button"
      accessibilityLabel={showsResults ? `${name}, ${option.percent}` : name}
      accessibilityState={{ selected: option.mine, disabled }}
      onPress={onPress}
      style={({ pressed }) => [styles.row, style, pressed && dims && !disabled && styles.pressed]}
    >
      {children}
    </Press>
  );
}

/** Mint for the right answer, red for my wrong one. */
function useVerdictColours({ mark }: PollOption) {
  const { c } = useTheme();
  // Any other mark, or none, gives null, and the callers then fall back on their ordinary colours.
  return mark === 'right' ? c.mint : mark === 'wrong' ? c.red : null;
}

const Mark = ({ option, color }: { option: PollOption; color: string }) => (
  <KitIcon name={option.mark === 'wrong' ? 'x' : 'check'} size="xs" stroke={2.4} color={color} />
);

/** An answer on one line. */
export function PillRow(props: OptionRowProps) {
  const { option, showsResults } = props;
  const { c } = useTheme();
  const { pollRest, pollLead, tint, tintInk } = useChatColours();
  const verdict = useVerdictColours(option);
  const look = [styles.pillText, { color: c.ink }];
  // The fill is there from the start with a share of 0, so it grows from the left when results
  // appear. A verdict colours the whole row whatever its share; the percentage still tells the
  // real one.
  return (
    <Row {...props} dims style={[styles.pill, { backgroundColor: pollRest }]}>
      <Fill
        share={!showsResults ? 0 : verdict ? 1 : option.share}
        color={verdict?.tint ?? (option.leads ? pollLead : tint)}
      />
      <ScaledText numberOfLines={1} style={[look, styles.free]}>
        {option.text}
      </ScaledText>
      {verdict || option.mine ? <Mark option={option} color={verdict?.ink ?? tintInk} /> : null}
      {showsResults ? <ScaledText style={look}>{option.percent}</ScaledText> : null}
    </Row>
  );
}

/** An answer with room for more words. */
export function BarRow(props: OptionRowProps) {
  const { option, showsResults, locked } = props;
  const { c } = useTheme();
  const { pollRest, pollLead, tint, tintInk } = useChatColours();
  const verdict = useVerdictColours(option);
  // This mark has no verdict colours: the row gets the inset ground and a faint fill in its real
  // share.
  const isOther = option.mark === 'other';
  const color = verdict?.ink ?? c.ink;
  const backgroundColor = verdict?.tint ?? (isOther ? c.inset : pollRest);
  const isTicked = showsResults && !option.mark && (option.mine || (locked && option.leads));
  // With a verdict the ground itself has the colour, so the mark takes the place of the fill.
  // Before results the text may take as many lines as it needs; after, it is cut at two.
  return (
    <Row
      {...props}
      dims={!showsResults}
      style={[showsResults ? styles.result : styles.bar, { backgroundColor }]}
    >
      {verdict ? (
        <Mark option={option} color={verdict.ink} />
      ) : (
        <Fill
          share={showsResults ? option.share : 0}
          color={isOther ? rgba(c.primary, 0.1) : option.leads ? pollLead : tint}
        />
      )}
      <ScaledText
        numberOfLines={showsResults ? 2 : undefined}
        style={[showsResults ? styles.resultText : styles.barText, styles.free, { color }]}
      >
        {option.text}
      </ScaledText>
      {isTicked ? <Mark option={option} color={tintInk} /> : null}
      {showsResults ? <ScaledText style={[styles.percent, { color }]}>{option.percent}</ScaledText> : null}
    </Row>
  );
}

/**
 * `overflow` clips the fill, which has square corners of its own, to the rounded row. `free` lets
 * the text take the remaining width, which keeps mark and percentage at the right edge.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  pressed: { opacity: 0.8 },
  pill: { height: CHAT.size.pollHeight, borderRadius: CHAT.size.pollRadius },
  bar: { minHeight: 44, paddingVertical: 8, borderRadius: 10 },
  result: { minHeight: 46, paddingVertical: 8, borderRadius: 12 },
  free: { flex: 1 },
  pillText: { fontFamily: font.rn.semibold, fontSize: fs.pollOption, lineHeight: lh.pollOption },
  barText: { ...typeStyle('body'), fontFamily: font.rn.semibold },
  resultText: { fontFamily: font.rn.semibold, fontSize: 15, lineHeight: 20 },
  percent: { fontFamily: font.rn.bold, fontSize: 15, lineHeight: 20 },
});
