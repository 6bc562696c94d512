/*
 * Lets a buyer choose the options of a product and a quantity, and shows what is left of each
 * value. The choice object is owned by the caller: the parts here read from it and write back
 * through its choose and setQuantity, so the page and the sheet stay in step. ChoiceSheet wraps
 * the lists in a sheet with a confirming button, while GoneChoice stands in the page when a chosen
 * value can no longer be had. Stock is looked up per variant, through the helpers of useChoice.
 */
import { StyleSheet, View } from 'react-native';

import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { gap } from '@/kit/theme/sizes';
import type { Strings } from '@/strings/Strings';

import { QtyMinis } from '../kit/QtyMinis';
import { restockDay } from '../notes/restockDay';
import { TellMe } from '../notes/TellMe';
import { choosing, leftWith, variantWith } from './useChoice';
import type { OpenProduct, PurchaseMode } from './usePurchaseStep';

/**
 * Up to and including this many left, a value is told as scarce.
 */
const FEW = 3;
/**
 * The stock at which the bar is full: 3 left fill 15% of it, and anything above 20 is capped at
 * 100%.
 */
const FULL_BAR = 20;

const soldOutLine = ({ edge }: Strings['community']['shop'], restockOn?: string | null) =>
  restockOn ? `${edge.soldOut} · ${edge.backAround(restockDay(restockOn))}` : edge.soldOut;

type ChoiceProps = Pick<OpenProduct, 'communityId' | 'product' | 'choice'>;

function ValueOption({
  communityId,
  product,
  choice,
  option,
  value,
}: ChoiceProps & { option: string; value: string }) {
  const shop = useStrings().community.shop;
  const on = choice.values[option] === value;
  const choose = () => choice.choose(option, value);
  // Without physical goods no stock is looked up, so each value is a plain option.
  if (!choice.physical) return <Option title={value} on={on} onPress={choose} />;

  // Stock belongs to a combination, not to a single value. So the lookup uses the choices as they
  // would be with this value taken, and the number beside it can change when another option
  // changes.
  const picked = choosing(product, choice.values, option, value);
  const variant = variantWith(product, picked);
  // A combination that does not exist is treated like one that is sold out: struck, and without a
  // press. The alert needs the id of a variant, so it appears only where the variant exists.
  if (!variant || variant.stock <= 0)
    return (
      // The alert stands beside the option: inside it, it would be disabled with it.
      <View style={styles.line}>
        <View style={styles.grow}>
          <Option title={value} meta={soldOutLine(shop, variant?.restockOn)} on={false} struck />
        </View>
        {variant ? (
          <TellMe
            communityId={communityId}
            productId={product.id}
            variantId={variant.id}
            on={variant.alertOn}
          />
        ) : null}
      </View>
    );

  const { stock, low } = leftWith(product, picked);
  // Scarcity shows in one of two ways: a tag on a value not yet chosen, a bar on the chosen one.
  // The low mark can make a value scarce above 3 too; at 8 left its bar is 40% wide.
  const isScarce = low || stock <= FEW;
  return (
    <Option
      title={value}
      meta={isScarce ? shop.onlyLeft(stock) : shop.left(stock)}
      on={on}
      onPress={choose}
      right={() => (isScarce && !on ? <Tag tone="gold" label={shop.low} style={styles.tag} /> : null)}
    >
      {isScarce && on ? (
        <View style={styles.track}>
          <View style={[styles.bar, { width: `${Math.min(stock / FULL_BAR, 1) * 100}%` }]} />
        </View>
      ) : null}
    </Option>
  );
}

/** All values of all options, with what is left of each. */
export const OptionLists = (props: ChoiceProps) =>
  props.product.options.map(({ name, values }) => (
    <View key={name} style={styles.list}>
      <Text variant="label" tone="muted">
        {name}
      </Text>
      <ChooseOne>
        {values.map((value) => (
          <ValueOption key={value} {...props} option={name} value={value} />
        ))}
      </ChooseOne>
    </View>
  ));

interface ChoiceSheetProps extends ChoiceProps {
  /**
   * Null keeps the sheet closed. Otherwise it sets the words of the button and is handed back on
   * confirming.
   */
  mode: PurchaseMode | null;
  onClose: () => void;
  onConfirm: (mode: PurchaseMode) => void;
}

export function ChoiceSheet({ mode, onClose, onConfirm, ...props }: ChoiceSheetProps) {
  const { market, modMarket } = useStrings();
  const { product, choice } = props;
  // The amount covers the whole quantity: 54,900 paise twice is 109,800 paise, or ₹1,098.
  const amount = rupees(choice.unitPaise * choice.quantity);
  // A price of zero gets the words for a free product, but only when buying; the button for adding
  // names the amount in either case.
  const buy = choice.unitPaise > 0 ? market.buyNowFor(amount) : market.getFree;
  // While something is still to be chosen, the disabled button can say what. The check of mode in
  // its press narrows the type, since onConfirm does not take null.
  return (
    <Sheet
      open={mode !== null}
      onClose={onClose}
      title={product.name}
      footer={
        <Button
          title={mode === 'buy' ? buy : modMarket.product.addFor(amount)}
          disabled={!choice.canBeHad}
          whyNot={choice.toChoose && modMarket.product.chooseFirst(choice.toChoose)}
          onPress={() => mode && onConfirm(mode)}
        />
      }
    >
      <View style={styles.blocks}>
        <OptionLists {...props} />
        {choice.physical ? (
          <View style={styles.line}>
            <Text variant="rowTitle" style={styles.grow}>
              {modMarket.product.quantity}
            </Text>
            <QtyMinis
              value={choice.quantity}
              max={choice.most}
              onChange={choice.setQuantity}
              less={market.qtyLess}
              more={market.qtyMore}
            />
          </View>
        ) : null}
      </View>
    </Sheet>
  );
}

/** The value that I had chosen is gone: the page itself asks for another. */
export function GoneChoice({ product, choice }: ChoiceProps) {
  const {
    community: { shop },
    market,
  } = useStrings();
  // Only the first option is offered again here, and its stock is looked up by that value alone,
  // without the other options.
  const [option] = product.options;
  // An undefined gone means no chosen value was lost, so the page shows nothing extra.
  if (!option || choice.gone === undefined) return null;
  return (
    <>
      <SectionLabel parentGap={gap.block} text={option.name} />
      <ChooseOne>
        {option.values.map((value) => {
          // A value without a variant counts as 0 and is shown as out of stock.
          const stock = variantWith(product, { [option.name]: value })?.stock ?? 0;
          // This must come before the stock check. The lost value would otherwise be caught there
          // if its stock is 0, and lose both its mark as chosen and its explanation.
          if (value === choice.gone)
            return (
              <Option key={value} title={value} on struck>
                <Text variant="m" style={styles.onChosen}>
                  <Text variant="m" weight="bold" style={styles.onChosen}>
                    {shop.edge.goneOption}
                  </Text>{' '}
                  {shop.edge.goneRest}
                </Text>
              </Option>
            );
          // There is no press here, so a value that is out of stock cannot be chosen in place of
          // the lost one.
          if (stock <= 0) return <Option key={value} title={value} meta={market.outOfStock} on={false} />;
          const meta = stock <= FEW ? shop.onlyLeft(stock) : shop.left(stock);
          return (
            <Option
              key={value}
              title={value}
              meta={meta}
              on={false}
              onPress={() => choice.choose(option.name, value)}
            />
          );
        })}
      </ChooseOne>
    </>
  );
}

const styles = StyleSheet.create({
  blocks: { gap: 18, paddingBottom: 4 },
  list: { gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  grow: { flex: 1, minWidth: 0 },
  tag: { alignSelf: 'center' },
  track: { height: 6, marginTop: 6, borderRadius: 3, backgroundColor: 'rgba(255,255,255,0.28)' },
  bar: { height: 6, borderRadius: 3, backgroundColor: '#FFFFFF' },
  onChosen: { color: '#FFFFFF' },
});
