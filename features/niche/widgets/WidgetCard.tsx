/*
 * Draws the home card of one widget kind. WidgetCard gets the item and decides between the card, a
 * hint for the creator and nothing; ItemCard lays out whatever the item holds, so one layout
 * serves the different kinds and an optional field adds its own piece. The ticks of the steps come
 * from useTicks under the item's stepsKey, and feed both the count in the head and the list, so
 * the two agree.
 */
import { StyleSheet, View } from 'react-native';

import type { HomeWidgetKind } from '@/contract/niche';
import { useStrings } from '@/core/locale/useStrings';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

import { Art } from './pieces/Art';
import { Bar } from './pieces/Bar';
import { LookPhoto } from './pieces/LookPhoto';
import { Right } from './pieces/Right';
import { Rows } from './pieces/Rows';
import { Steps } from './pieces/Steps';
import { Tiles } from './pieces/Tiles';
import { WidgetBlock } from './pieces/WidgetBlock';
import { WidgetHead } from './pieces/WidgetHead';
import { WidgetMini } from './pieces/WidgetMini';
import { widgetStyles } from './pieces/widgetStyles';
import { useTicks } from './useTicks';
import { useWidgetItem } from './useWidgetItem';
import type { WidgetItem } from './WidgetItem';
import { WIDGET_SPEC } from './widgetSpec';

interface WidgetCardProps {
  communityId: string;
  kind: HomeWidgetKind;
  /** Only the creator is told of a card that has nothing to show. */
  creator: boolean;
}

export function WidgetCard({ communityId, kind, creator }: WidgetCardProps) {
  const { c } = useTheme();
  const { captions, emptyForCreator } = useStrings().widgetCard;
  const { item, empty } = useWidgetItem(communityId, kind);
  if (item) return <ItemCard kind={kind} item={item} />;
  // A missing item alone draws nothing: the hint needs `empty` as well.
  return creator && empty ? (
    <WidgetBlock>
      <WidgetHead icon={WIDGET_SPEC[kind].icon} caption={captions[kind]} />
      <Text style={[widgetStyles.sub, { color: c.meta }]}>{emptyForCreator}</Text>
    </WidgetBlock>
  ) : null;
}

/**
 * A meter of 0 still draws its bar, since only undefined leaves it out, whereas an empty sub draws
 * no line.
 */
export function ItemCard({ kind, item }: { kind: HomeWidgetKind; item: WidgetItem }) {
  const { c } = useTheme();
  const { niche, widgetCard } = useStrings();
  const { icon } = WIDGET_SPEC[kind];
  // The kind's art is drawn only when there is no look, rows or steps to fill the card. `second`
  // depends on `go`: an item with a second action but no first one gets no button at all.
  const { look, price, rows, steps, second } = item;
  // Called for items without steps too, with an empty list, because a hook must run on each
  // render.
  const ticks = useTicks(item.stepsKey, steps ?? []);
  // Steps take over the right side of the head: with 2 of 5 ticked it tells those two numbers, and
  // the item's own `right` is ignored.
  const right = steps
    ? ({ text: niche.widget.stepsDone(ticks.count, steps.length), tone: 'meta' } as const)
    : item.right;
  // The item's own caption wins over the one of its kind. The title is compared with the result
  // below: when they are equal the whole main block is left out, so that the words do not stand
  // twice. Picture, sub, price and tiles go with it, so an item that needs them must have a title
  // that differs from its caption.
  const caption = item.caption ?? widgetCard.captions[kind];
  const meta = [widgetStyles.sub, { color: c.meta }];
  return (
    <WidgetBlock>
      <WidgetHead icon={icon} caption={caption} right={right && <Right {...right} />} />
      {item.title === caption ? null : (
        <View style={styles.main}>
          {look ? <LookPhoto assetId={look.assetId} dots={look.dots} /> : null}
          {look || rows || steps ? null : <Art icon={icon} size={48} />}
          <View style={styles.words}>
            <Text numberOfLines={2} style={[widgetStyles.titleLarge, { color: c.ink }]}>
              {item.title}
            </Text>
            {item.sub ? (
              <Text numberOfLines={3} style={meta}>
                {item.sub}
              </Text>
            ) : null}
            {price ? (
              <Text style={[widgetStyles.titleLarge, { color: c.ink }]}>
                {price.now} <Text style={[meta, styles.was]}>{price.was}</Text>
              </Text>
            ) : null}
            {look ? <Tiles prices={look.prices} /> : null}
          </View>
        </View>
      )}
      {item.meter === undefined ? null : <Bar value={item.meter} hot={item.hot} />}
      {rows ? <Rows rows={rows} /> : null}
      {steps ? <Steps steps={steps} done={ticks.done} onToggle={ticks.toggle} /> : null}
      {item.smallPrint ? <Text style={meta}>{item.smallPrint}</Text> : null}
      {item.go ? (
        <View style={widgetStyles.actions}>
          <WidgetMini solid title={item.cta ?? widgetCard.open} onPress={item.go} />
          {second ? <WidgetMini title={second.title} onPress={second.go} /> : null}
        </View>
      ) : null}
    </WidgetBlock>
  );
}

const styles = StyleSheet.create({
  main: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, gap: 4 },
  was: { textDecorationLine: 'line-through' },
});
