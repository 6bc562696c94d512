/*
 * Draws the page of one piece that is made to order: cover, title with its price, tags, the steps
 * of ordering and a button to order. The parts share one record and read their own fields from it;
 * none keeps state. Amounts and counts arrive as ready text and are filled into translated
 * sentences. Sharing, stepping and ordering leave through callbacks that the record brings.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { TopButton } from '@/kit/buttons/TopButton';
import { useRaised } from '@/kit/chat/useRaised';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignSteps, type StepsRecord } from '@/kit/design/DesignSteps';
import { Tag } from '@/kit/marks/Tag';
import { Img } from '@/kit/pictures/Img';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

/**
 * DesignButtons adds what the order button needs under the name onOrder, and StepsRecord brings
 * the steps and their callback.
 */
export interface BuyMto02Record extends StepsRecord, DesignButtons<'onOrder'> {
  /** The style's name; a sample's otherwise. */
  title?: string;
  subPart?: string;
  onBack?: () => void;
  onHeaderShare?: () => void;
  /**
   * With null, undefined or an empty string the cover stays a plain sheet of the same size, so the
   * page below doesn't move.
   */
  imageArtsCover?: string | null;
  /**
   * Shown to the right of the title; the sample puts the price here.
   */
  t20?: string;
  /**
   * Filled into the describing sentence under the title.
   */
  mPart?: string;
  /** Days until the file is ready, and free changes. */
  tagPart?: string;
  /**
   * Filled into the pill on free changes, apart from mPart, though the sample gives "2" for both.
   * A caller sets the two separately.
   */
  spanPart?: string;
  /**
   * The amount in the button's label. It is not derived from t20, so a change of price has to
   * reach both.
   */
  orderPart?: string;
}

/**
 * The title falls back to the sample's name only when it is null or undefined; an empty string is
 * shown as it is. The share button appears only with a handler, so there is none that does
 * nothing.
 */
export function BuyMto02Header({ title, subPart, onBack, onHeaderShare }: BuyMto02Record) {
  const words = useStrings().convMarketSell.buyMto02;
  return (
    <SubTop
      title={title ?? words.titleCaricature}
      subtitle={fmt(words.subCustomOrders, subPart)}
      onBack={onBack}
      right={
        onHeaderShare && <TopButton kitIcon="shareArrow" label={words.labelShare} onPress={onHeaderShare} />
      }
    />
  );
}

/**
 * useRaised gets 18, the same as the cover's corner radius; change both together. The picture's
 * height of 170 likewise matches the style.
 */
export function BuyMto02Card({ imageArtsCover }: BuyMto02Record) {
  const { c } = useTheme();
  return (
    <View style={[styles.cover, { backgroundColor: c.sheet }, useRaised(18)]}>
      {imageArtsCover ? <Img uri={imageArtsCover} w={358} h={170} style={StyleSheet.absoluteFill} /> : null}
    </View>
  );
}

/**
 * Only the title may shrink. A long name wraps within its own space and the text at the right
 * keeps its width.
 */
export function BuyMto02Block3({ title, t20 }: BuyMto02Record) {
  const { titleCaricature } = useStrings().convMarketSell.buyMto02;
  return (
    <View style={styles.titleLine}>
      <Text style={[styles.title, styles.shrinks]}>{title ?? titleCaricature}</Text>
      <Text style={styles.title}>{t20}</Text>
    </View>
  );
}

export const BuyMto02Block4 = ({ mPart }: BuyMto02Record) => (
  <Text variant="m" style={{ marginTop: 12 }}>
    {fmt(useStrings().convMarketSell.buyMto02.mAFunExaggerated, mPart)}
  </Text>
);

/**
 * The last mark is built from a View and Text instead of a Tag, with its colours taken from the
 * theme at each render.
 */
export function BuyMto02Block5({ tagPart, spanPart }: BuyMto02Record) {
  const { c } = useTheme();
  const words = useStrings().convMarketSell.buyMto02;
  return (
    <View style={styles.tags}>
      <Tag tone="mint" label={words.tagFixedPrice} />
      <Tag tone="soft" label={fmt(words.tagFile0, tagPart)} />
      <View style={[styles.pill, { backgroundColor: c.primarySoft }]}>
        <Text variant="caption" weight="extrabold" style={{ color: c.primaryStrong }}>
          {fmt(words.span0ChangesFree, spanPart)}
        </Text>
      </View>
    </View>
  );
}

export const BuyMto02Section1 = ({ steps, onStep }: BuyMto02Record) => (
  <DesignSteps title={useStrings().convMarketSell.buyMto02.sectionHowItWorks} steps={steps} onStep={onStep} />
);

/**
 * The props are kept whole because buttonOf looks up the button by its name in them. Its result is
 * spread after the title, so a title in it would win.
 */
export const BuyMto02ActionBar = (props: BuyMto02Record) => (
  <ActionBar>
    <ButtonRow>
      <Button
        title={fmt(useStrings().convMarketSell.buyMto02.actionOrder0, props.orderPart)}
        {...buttonOf(props, 'onOrder')}
      />
    </ButtonRow>
  </ActionBar>
);

/** One thing that is made to order. */
export const BuyMto02 = (record: BuyMto02Record) => (
  <>
    <BuyMto02Header {...record} />
    <BuyMto02Card {...record} />
    <BuyMto02Block3 {...record} />
    <BuyMto02Block4 {...record} />
    <BuyMto02Block5 {...record} />
    <BuyMto02Section1 {...record} />
    <BuyMto02ActionBar {...record} />
  </>
);

/**
 * It has no title and no picture, so it shows both fallbacks: the sample's name and the plain
 * cover.
 */
export const buyMto02Demo: BuyMto02Record = {
  subPart: 'Paper Portraits',
  t20: '₹1,200',
  mPart: '2',
  tagPart: '4',
  spanPart: '2',
  orderPart: '₹1,200',
  steps: [
    { title: 'Order and pay', meta: 'zelmora holds the money', state: 'now' },
    { title: 'See a first drawing', meta: 'Within 4 days, with 2 free changes', state: 'next' },
    { title: 'Accept the final one', meta: 'Only then Zoya is paid', state: 'next' },
  ],
};

/**
 * The hidden overflow cuts the picture to the cover's round corners. The tags wrap, so longer
 * translations move to a second line.
 */
const styles = StyleSheet.create({
  cover: { width: '100%', height: 170, marginTop: 4, borderRadius: 18, overflow: 'hidden' },
  titleLine: { flexDirection: 'row', justifyContent: 'space-between', gap: 8, marginTop: 12 },
  title: { ...typeStyle('title'), letterSpacing: -0.2 },
  shrinks: { flexShrink: 1 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 8 },
  pill: { borderRadius: 7, paddingHorizontal: 8, minHeight: 22, justifyContent: 'center' },
});
