/*
 * Offers one choice out of a few, either as equal parts that share the width or as pills in a
 * ChipRow. Segmented reads the layer and picks the layout, and pressOf turns the chosen value and
 * an option's key into the `on` and `onPress` that Part and Pill both take. Nothing is stored
 * here: the caller holds the value and passes it back after onChange. Both looks are announced as
 * a radio group with radios inside.
 */
import { StyleSheet, View } from 'react-native';

import type { ChoiceOption } from './ChoiceOption';
import { useSelectedColour } from '../theme/useSelectedColour';
import { chipWords } from './Chip';
import { ChipRow } from './ChipRow';
import { useLayer } from '../contexts';
import { tap } from '../feedback';
import { KitIcon } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { Press } from '../press/Press';
import { tapSlop } from '../buttons/tapSlop';
import { Text } from '../text/Text';
import { useLineFit } from '../text/useLineFit';
import { rgba } from '../theme/colour';
import { font } from '../theme/font';
import { useTheme } from '../theme/useTheme';

export interface SegmentOption<Key extends string = string> extends ChoiceOption<Key> {
  kitIcon?: KitIconName;
}

interface SegmentedProps<Key extends string> {
  options: readonly SegmentOption<Key>[];
  /** The key of the chosen option; empty for none. */
  value: Key | '';
  /** Also called for the option that is chosen already. */
  onChange: (key: Key) => void;
  /** What is chosen here, for a screen reader. */
  label?: string;
  /** "value": equal parts that fill the width, for a value of a form. Left out: pills that scroll, for the parts of a list. */
  kind?: 'value';
  /** Sets the counts back behind the labels. */
  faintCount?: boolean;
}

/** One of a few choices that stand side by side. */
export function Segmented<Key extends string>({ kind, label, ...choice }: SegmentedProps<Key>) {
  const { c } = useTheme();
  // Sets the resting background: c.sheet on the page and c.inset on any other layer, for the track
  // as for the pills.
  const onPage = useLayer() === 'page';
  // This branch does not pass faintCount on; Part sets its count back in every case.
  if (kind === 'value') {
    return (
      <View
        role="radiogroup"
        aria-label={label}
        style={[styles.track, { backgroundColor: onPage ? c.sheet : c.inset }]}
      >
        {choice.options.map((option) => (
          <Part key={option.key} option={option} {...pressOf(choice, option.key)} />
        ))}
      </View>
    );
  }
  return (
    <View role="radiogroup" aria-label={label}>
      <ChipRow>
        {choice.options.map((option) => (
          <Pill
            key={option.key}
            option={option}
            faint={choice.faintCount}
            rest={onPage ? c.sheet : c.inset}
            {...pressOf(choice, option.key)}
          />
        ))}
      </ChipRow>
    </View>
  );
}

/**
 * Shared by both layouts, so they cannot differ in what counts as chosen or in what a press does.
 */
function pressOf<Key extends string>(
  { value, onChange }: Pick<SegmentedProps<Key>, 'value' | 'onChange'>,
  key: Key,
) {
  const on = key === value;
  const onPress = () => {
    // Only a real change gives feedback, but onChange is called either way.
    if (!on) tap();
    onChange(key);
  };
  return { on, onPress };
}

interface PartProps {
  option: SegmentOption;
  on: boolean;
  onPress: () => void;
}

/**
 * The smallest share of the font size that a label may shrink to. It goes to useLineFit and to
 * minimumFontScale, so both work with the same limit.
 */
const LEAST = 0.85;

function Part({ option: { label, count, kitIcon }, on, onPress }: PartProps) {
  const { c } = useTheme();
  const solid = useSelectedColour();
  // The returned scale multiplies chipWords.fontSize in the label's style. The ref and onLayout
  // must stay on that same Text, since the hook gets them from there.
  const { scale, ref, onLayout } = useLineFit(label, LEAST);
  const ink = on ? '#FFFFFF' : c.ink;
  // Only a colour of the form #rrggbb goes through rgba: '#5A6478' passes the test and is used at
  // 0.6, while '#567' or 'rgb(1,2,3)' fails it and is used unchanged. The chosen part takes
  // translucent white, as it lies on the solid colour.
  const faint = on ? 'rgba(255,255,255,0.8)' : /^#[0-9a-f]{6}$/i.test(c.ink2) ? rgba(c.ink2, 0.6) : c.ink2;
  return (
    <Press
      role="radio"
      accessibilityState={{ selected: on, checked: on }}
      onPress={onPress}
      style={[styles.part, on && { backgroundColor: solid }]}
    >
      {kitIcon ? <KitIcon name={kitIcon} size="s" color={on ? ink : c.ink2} /> : null}
      <Text
        ref={ref}
        onLayout={onLayout}
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={LEAST}
        style={[chipWords, styles.word, { color: ink, fontSize: chipWords.fontSize * scale }]}
      >
        {label}
        {count === undefined ? null : <Text style={{ color: faint }}>{` · ${count}`}</Text>}
      </Text>
    </Press>
  );
}

/**
 * The resting background comes in as `rest`, so the layer is read once in Segmented and not in
 * each pill. Unlike Part, the label is not scaled to fit, because the row can scroll.
 */
function Pill({ option, on, onPress, faint, rest }: PartProps & { faint?: boolean; rest: string }) {
  const { c } = useTheme();
  const solid = useSelectedColour();
  const shadow = c.shadow.thumb === 'none' ? undefined : c.shadow.thumb;
  const { label, count, kitIcon } = option;
  // Icon, label and count share this ink, unless `faint` gives the count a lighter weight and
  // colour of its own.
  const ink = on ? '#FFFFFF' : c.ink2;
  return (
    <Press
      role="radio"
      accessibilityState={{ selected: on, checked: on }}
      hitSlop={tapSlop(44, 36)}
      onPress={onPress}
      style={[styles.pill, { backgroundColor: on ? solid : rest }, on && { boxShadow: shadow }]}
    >
      {kitIcon ? <KitIcon name={kitIcon} size="s" color={ink} /> : null}
      <Text numberOfLines={1} style={[chipWords, on && { fontFamily: font.rn.bold }, { color: ink }]}>
        {label}
        {count === undefined ? null : (
          <Text
            style={[
              { color: ink },
              faint && { fontFamily: font.rn.medium, color: on ? 'rgba(255,255,255,0.8)' : c.ink3 },
            ]}
          >
            {` ${count}`}
          </Text>
        )}
      </Text>
    </Press>
  );
}

/**
 * The radii follow from the sizes: the track's 14 is a part's 11 plus the padding of 3, and a
 * pill's 18 is half its least height of 36. That 36 is also given to tapSlop in Pill, so a new
 * height must be changed there too.
 */
const styles = StyleSheet.create({
  track: { flexDirection: 'row', gap: 2, padding: 3, borderRadius: 14, borderCurve: 'continuous' },
  part: {
    flex: 1,
    minWidth: 0,
    minHeight: 38,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 8,
    borderRadius: 11,
    borderCurve: 'continuous',
  },
  word: { flexShrink: 1 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 36,
    paddingHorizontal: 14,
    borderRadius: 18,
    borderCurve: 'continuous',
  },
});
