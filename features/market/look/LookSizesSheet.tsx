import { useState } from 'react';
import { View } from 'react-native';

import type { MarketProduct } from '@/contract/market';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';

type Picks = Partial<Record<string, string>>;

export interface SizePick {
  product: MarketProduct;
  variantId: string | null;
}

/** The first variant in stock that fits; an option without a pick does not limit. */
export const variantWith = ({ variants }: Pick<MarketProduct, 'variants'>, picks: Picks) =>
  variants.find(
    ({ stock, options }) =>
      stock > 0 && Object.entries(picks).every(([name, value]) => !value || options[name] === value),
  );

interface LookSizesSheetProps {
  products: readonly MarketProduct[];
  /** With the pieces that need no size. */
  count?: number;
  onAdd: (picks: SizePick[]) => void;
  onClose: () => void;
}

export function LookSizesSheet({ products, count, onAdd, onClose }: LookSizesSheetProps) {
  const words = useStrings().nicheA.look;
  const [picked, setPicked] = useState<Partial<Record<string, Picks>>>({});
  const picks = products.map((product): SizePick => {
    const mine = picked[product.id] ?? {};
    const isWhole = product.options.every(({ name }) => mine[name] !== undefined);
    return { product, variantId: (isWhole && variantWith(product, mine)?.id) || null };
  });
  const isReady = picks.every(({ product, variantId }) => variantId || !product.variants.length);
  const add = () => {
    onAdd(picks);
    onClose();
  };
  return (
    <Sheet
      open
      title={words.pickSizes}
      subtitle={words.pickSizesSub}
      onClose={onClose}
      footer={
        <Button
          send
          title={words.addPicked(count ?? products.length)}
          whyNot={!isReady && words.pickSizes}
          onPress={add}
        />
      }
    >
      {products.map((product) => (
        <View key={product.id} style={{ gap: 10, paddingBottom: 16 }}>
          <Text variant="h" numberOfLines={1}>
            {product.name}
          </Text>
          {product.options.map(({ name, values }) => (
            <ChipRow key={name} wrap>
              {values.map((value) => {
                const mine = picked[product.id];
                const selected = mine?.[name] === value;
                const available = Boolean(variantWith(product, { ...mine, [name]: value }));
                // A second press takes it back: a chosen colour may hide the sizes that have others.
                const pick = { ...mine, [name]: selected ? undefined : value };
                return (
                  <Chip
                    key={value}
                    variant="radio"
                    label={available ? value : `${value} · ${words.soldOut}`}
                    selected={selected}
                    disabled={!available}
                    onPress={() => setPicked({ ...picked, [product.id]: pick })}
                  />
                );
              })}
            </ChipRow>
          ))}
        </View>
      ))}
    </Sheet>
  );
}
