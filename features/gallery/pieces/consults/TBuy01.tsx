/*
 * Holds the pieces of a page for booking a consult: header, purpose line, creator card, lengths to
 * choose, steps and reviews. Each piece can stand alone and gets its data through props, while the
 * fixed wording comes from the locale through one shared hook. TBuy01Pane stacks them by handing
 * its whole props object to the pieces, and the demo object at the end is a full set of such
 * props.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { stepsOf } from '@/kit/design/designProps';
import { DesignRow, type DesignRowLook } from '@/kit/design/DesignRow';
import type { RowItem } from '@/kit/design/RowItem';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Tag } from '@/kit/marks/Tag';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Grad } from '@/kit/pictures/Grad';
import { Img } from '@/kit/pictures/Img';
import { Press } from '@/kit/press/Press';
import { type StepItem, StepLine } from '@/kit/rows/StepLine';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

/**
 * This is a hook, so it may be called only while a component renders, even where the call sits
 * inside JSX.
 */
const useWords = () => useStrings().convConsult.tBuy01;

interface HeaderProps {
  titlePart: string;
  subPart: string;
  onBack?: () => void;
  onHeaderShare?: () => void;
}

/**
 * The parts are filled into translated patterns, so callers pass bare names and not whole
 * sentences. Without onHeaderShare the right side stays empty.
 */
export function TBuy01PaneHeader({ titlePart, subPart, onBack, onHeaderShare }: HeaderProps) {
  const words = useWords();
  return (
    <SubTop
      title={fmt(words.titleConsult0, titlePart)}
      subtitle={fmt(words.subBookBuy, subPart)}
      onBack={onBack}
      right={
        onHeaderShare && <TopButton kitIcon="shareArrow" label={words.labelShare} onPress={onHeaderShare} />
      }
    />
  );
}

export const TBuy01PanePurpose = ({ purposePart }: { purposePart: string }) => (
  <PurposeLine text={fmt(useWords().purposeTalkTo0, purposePart)} />
);

interface CreatorProps {
  /**
   * With no picture the slot is left out altogether, and the words take up its room.
   */
  imageAstroCreator?: string | null;
  /** The name. */
  t20: string;
  mPart: string;
  /**
   * Both span parts go into one pattern for the gold tag; the demo passes '4.9' and '214 chats'.
   */
  spanPart1: string;
  spanPart2: string;
}

export function TBuy01PaneCol1Card({ imageAstroCreator, t20, mPart, spanPart1, spanPart2 }: CreatorProps) {
  const { c } = useTheme();
  const words = useWords();
  // The theme writes a missing shadow as the word 'none'; turning that into undefined leaves the
  // style unset. TBuy01OptItem does the same.
  const boxShadow = c.shadow.soft === 'none' ? undefined : c.shadow.soft;
  return (
    <View style={[styles.creator, { backgroundColor: c.sheet, boxShadow }]}>
      {imageAstroCreator ? (
        <Img uri={imageAstroCreator} w={72} h={72} fallback={null} style={styles.picture} />
      ) : null}
      <View style={styles.words}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={[typeStyle('heading'), { color: c.ink, flexShrink: 1 }]}>
            {t20}
          </Text>
          <View style={[styles.badge, { backgroundColor: c.primary }]}>
            <KitIcon name="check" size={11} stroke={2.6} color="#FFFFFF" />
          </View>
        </View>
        <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
          {fmt(words.mVedicAstrology, mPart)}
        </Text>
        <View style={styles.line}>
          <Tag tone="mint" label={words.tagOnlineNow} />
          <Tag tone="gold" icon="star" label={fmt(words.span01, spanPart1, spanPart2)} />
        </View>
      </View>
    </View>
  );
}

interface StepsProps {
  steps: readonly StepItem[];
  /**
   * Handed to stepsOf with the steps. The argument is a position in the list, not a step's key.
   */
  onStep?: (at: number) => void;
}

export const TBuy01PaneCol1Section1 = ({ steps, onStep }: StepsProps) => (
  <View>
    <SectionLabel text={useWords().sectionHowAConsult} />
    <Card>
      <StepLine steps={stepsOf(steps, onStep)} />
    </Card>
  </View>
);

interface ReviewsProps {
  reviewsTitle: string;
  reviews: readonly RowItem[];
  onOpen?: (review: RowItem) => void;
  /**
   * Swaps the 'list' card for a 'bare' one; the rows inside stay the same.
   */
  flush?: boolean;
}

/**
 * A review without a key falls back to its position, as both demo reviews do. Give real keys to a
 * list that can be reordered, or React will match rows by place.
 */
export const TBuy01PaneCol1Section2 = ({ reviewsTitle, reviews, onOpen, flush }: ReviewsProps) => (
  <View>
    <SectionLabel text={reviewsTitle} />
    <Card kind={flush ? 'bare' : 'list'}>
      {reviews.map((it, at) => (
        <TBuy01Row key={it.key ?? at} it={it} onOpen={onOpen} />
      ))}
    </Card>
  </View>
);

interface RowProps extends DesignRowLook {
  it: RowItem;
  onOpen?: (row: RowItem) => void;
}

/**
 * The rest is spread after leadSize, so a caller's look that carries its own leadSize wins over
 * 40.
 */
export const TBuy01Row = ({ it, ...rest }: RowProps) => <DesignRow row={it} leadSize={40} {...rest} />;

interface OptProps {
  /**
   * h is the number of minutes and is put into the translated wording. m2 is itself a pattern and
   * m is the value for it: '{0} at least' with '₹100' reads '₹100 at least'. A missing on counts
   * as not chosen.
   */
  it: { h: string; m: string; m2: string; on?: boolean };
  ev?: { onPress?: () => void };
}

/** A length to choose. */
export function TBuy01OptItem({ it, ev }: OptProps) {
  const { c } = useTheme();
  const words = useWords();
  const { on = false } = it;
  // The chosen tile carries the button shadow to go with its button gradient; the others keep the
  // soft one.
  const shadow = on ? c.shadow.button : c.shadow.soft;
  // Built once and used by both returns below, so a chosen and an unchosen tile keep the same
  // layout and differ only in colours and frame.
  const tile = (
    <>
      {on ? <Grad colors={c.button} radius={14} /> : null}
      <View style={[styles.mark, on ? styles.marked : { backgroundColor: c.track }]} />
      <View style={styles.words}>
        <Text style={[typeStyle('row'), { color: on ? '#FFFFFF' : c.ink }]}>
          {fmt(words.item0Minutes, it.h)}
        </Text>
        <Text style={[typeStyle('meta'), { color: on ? 'rgba(255,255,255,0.88)' : c.meta }]}>
          {fmt(it.m2, it.m)}
        </Text>
      </View>
    </>
  );
  // The sheet colour is left out for a chosen tile, whose background is the gradient drawn inside
  // it.
  const frame = [
    styles.option,
    !on && { backgroundColor: c.sheet },
    { boxShadow: shadow === 'none' ? undefined : shadow },
  ];
  // A chosen tile has nothing left to press, so it is a plain View and its ev is not used. That is
  // also why checked can be a fixed false on the Press below.
  if (on) return <View style={frame}>{tile}</View>;
  return (
    <Press role="radio" accessibilityState={{ checked: false }} onPress={ev?.onPress} style={frame}>
      {tile}
    </Press>
  );
}

/**
 * The pane spreads one props object over several pieces, so a name used by two of these interfaces
 * must mean the same thing in both.
 */
interface PaneProps extends HeaderProps, CreatorProps, StepsProps, ReviewsProps {
  purposePart: string;
  /**
   * The pane uses h as the React key, so no two options may share the same number of minutes. It
   * passes no ev, so its tiles carry no press handler.
   */
  options: readonly OptProps['it'][];
}

/** All pieces together. */
export const TBuy01Pane = (props: PaneProps) => (
  <View style={{ gap: 12 }}>
    <TBuy01PaneHeader {...props} />
    <TBuy01PanePurpose {...props} />
    <TBuy01PaneCol1Card {...props} />
    {props.options.map((it) => (
      <TBuy01OptItem key={it.h} it={it} />
    ))}
    <TBuy01PaneCol1Section1 {...props} />
    <TBuy01PaneCol1Section2 {...props} />
  </View>
);

/**
 * The first option is on and the second is not, so both looks of a length tile show, each with its
 * own price pattern.
 */
export const tBuy01Demo: PaneProps = {
  titlePart: 'Taara',
  subPart: 'Taara Mandal',
  purposePart: 'Taara',
  t20: 'Taara Joshi',
  mPart: '12 years',
  spanPart1: '4.9',
  spanPart2: '214 chats',
  options: [
    { h: '5', m: '₹100', m2: '{0} at least', on: true },
    { h: '10', m: '₹225', m2: '{0}' },
  ],
  steps: [
    { title: 'Answer a few questions', meta: 'Only once', state: 'next' },
    { title: 'Chat', meta: 'The first minute is free', state: 'next' },
    { title: 'Read it again whenever you like', state: 'next' },
  ],
  reviewsTitle: 'Reviews',
  reviews: [
    { text: 'Kabir', meta: 'Clear and kind. It helped me decide.', lead: { k: 'photo', name: 'Kabir' } },
    { text: 'Zoya', meta: 'Answered all I had asked.', lead: { k: 'photo', name: 'Zoya' } },
  ],
};

const styles = StyleSheet.create({
  creator: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 14,
    borderRadius: 18,
    borderCurve: 'continuous',
  },
  picture: { width: 72, height: 72, borderRadius: 18 },
  words: { flex: 1, minWidth: 0, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  badge: { width: 18, height: 18, borderRadius: 9, alignItems: 'center', justifyContent: 'center' },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderRadius: 14,
    borderCurve: 'continuous',
  },
  mark: { width: 20, height: 20, borderRadius: 10 },
  marked: { backgroundColor: '#FFFFFF', borderWidth: 6, borderColor: 'rgba(13,17,28,0.25)' },
});
