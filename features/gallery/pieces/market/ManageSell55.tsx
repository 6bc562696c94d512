/*
 * Draws the seller's page for a product that has been taken off the shelf: its picture and facts,
 * the reason, the steps to take and two actions. One record feeds the pieces except the reason,
 * which is fixed text. The unlisted state is built into the page, not read from the record, so the
 * caller should show it just for products in that state. Steps and buttons report back through
 * callbacks, and no progress is kept here.
 */
import { StyleSheet, View } from 'react-native';

import { fmt } from '@/core/format/fmt';
import { useStrings } from '@/core/locale/useStrings';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { buttonOf, type DesignButtons } from '@/kit/design/designProps';
import { DesignSteps, type StepsRecord } from '@/kit/design/DesignSteps';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Tag } from '@/kit/marks/Tag';
import { Grad } from '@/kit/pictures/Grad';
import { Text } from '@/kit/text/Text';
import { ART_GRADIENTS, type TileTone } from '@/kit/theme/tileTones';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';

/**
 * The steps and their handler, onStep, are not declared here but come in through StepsRecord.
 */
export interface ManageSell55Record extends StepsRecord, DesignButtons<'onAskTheTeam' | 'onEditListing'> {
  titlePart?: string;
  subPart?: string;
  onBack?: () => void;
  onHeaderMore?: () => void;
  artTone?: TileTone;
  artIcon?: KitIconName;
  /** The product's name; its price, sales and stock. */
  h?: string;
  m?: string;
}

/**
 * The title is a string from the table with titlePart put into it, so it is independent of h, the
 * name on the card. A different kind of product needs another string, not just another part.
 */
export function ManageSell55Header({ titlePart, subPart, onBack, onHeaderMore }: ManageSell55Record) {
  const words = useStrings().convMarketSell.manageSell55;
  return (
    <SubTop
      title={fmt(words.title0MukhiRudrakshaMala, titlePart)}
      subtitle={fmt(words.subRemedies0, subPart)}
      onBack={onBack}
      right={
        onHeaderMore && <TopButton kitIcon="more" label={words.labelMoreOptions} onPress={onHeaderMore} />
      }
    />
  );
}

/**
 * The defaults for tone and icon give a product without a picture of its own a complete tile. The
 * gradient is drawn first and fills the box, so the icon, which comes after it, lies on top. The
 * card is bare, and the facts below bring their own padding, which lets the colour reach the
 * card's edges.
 */
export function ManageSell55Card(props: ManageSell55Record) {
  const { artTone = 'violet', artIcon = 'gift', h, m } = props;
  const words = useStrings().convMarketSell.manageSell55;
  const { c } = useTheme();
  return (
    <Card kind="bare">
      <View style={styles.art}>
        <Grad colors={ART_GRADIENTS[artTone]} style={StyleSheet.absoluteFill} />
        <KitIcon name={artIcon} size={30} color={c.primaryInk} />
      </View>
      <View style={styles.facts}>
        <View style={styles.line}>
          <Text variant="h" numberOfLines={1} style={styles.grow}>
            {h}
          </Text>
          <Tag label={words.tagUnlisted} tone="danger" />
        </View>
        <Text variant="m" numberOfLines={1}>
          {m}
        </Text>
      </View>
    </Card>
  );
}

/**
 * Takes no props: the icon, the heading and the explanation are the same for every product shown
 * on this page.
 */
export function ManageSell55Card2() {
  const words = useStrings().convMarketSell.manageSell55;
  return (
    <Card style={styles.reason}>
      <KitTile icon="flag" tone="red" round />
      <View style={styles.grow}>
        <Text variant="h">{words.hUnlistedByZelmora}</Text>
        <Text variant="m">{words.mNobodyNewCan}</Text>
      </View>
    </Card>
  );
}

export const ManageSell55Section1 = ({ steps, onStep }: ManageSell55Record) => (
  <DesignSteps
    title={useStrings().convMarketSell.manageSell55.sectionWhatToDo}
    steps={steps}
    onStep={onStep}
  />
);

export function ManageSell55ActionBar(props: ManageSell55Record) {
  const words = useStrings().convMarketSell.manageSell55;
  return (
    <ActionBar>
      <ButtonRow>
        <Button title={words.actionAskTheTeam} variant="secondary" {...buttonOf(props, 'onAskTheTeam')} />
        <Button title={words.actionEditListing} {...buttonOf(props, 'onEditListing')} />
      </ButtonRow>
    </ActionBar>
  );
}

/** A product that the platform took off the shelf, and the way back. */
export const ManageSell55 = (record: ManageSell55Record) => (
  <>
    <ManageSell55Header {...record} />
    <ManageSell55Card {...record} />
    <ManageSell55Card2 />
    <ManageSell55Section1 {...record} />
    <ManageSell55ActionBar {...record} />
  </>
);

/**
 * The first step is the current one and the other two are still to come. The caller sets these
 * states by hand; moving on means passing steps with the next one marked "now".
 */
export const manageSell55Demo: ManageSell55Record = {
  titlePart: '5',
  subPart: 'Loom and Leaf',
  artTone: 'violet',
  artIcon: 'gift',
  h: '5 mukhi rudraksha mala',
  m: '₹799 · 6 sold · 34 in stock',
  steps: [
    { title: 'Edit the listing', meta: 'Take out the promise of a cure', state: 'now' },
    { title: 'Ask the team to look again', meta: 'Say what you changed', state: 'next' },
    { title: 'Back in your shop', meta: 'Once the team agrees', state: 'next' },
  ],
};

/**
 * The style grow serves both the product's name and the text of the reason. Its zero minimum lets
 * the text shrink beside its neighbour, so a long name is cut before it can push the tag out of
 * the line.
 */
const styles = StyleSheet.create({
  art: { height: 120, alignItems: 'center', justifyContent: 'center' },
  facts: { padding: 16, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  reason: { flexDirection: 'row' },
  grow: { flex: 1, minWidth: 0 },
});
