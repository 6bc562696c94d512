import { useState } from 'react';

import type { MarketProduct, ProductVariant } from '@/contract/market';

import { stockOf } from '../kit/stockOf';

type Values = ProductVariant['options'];

const MOST = 20;

export const variantWith = ({ options, variants }: MarketProduct, values: Values) =>
  variants.find((variant) => options.every(({ name }) => variant.options[name] === values[name]));

/** Every option is judged by the other chosen values, so the start is a whole combination that can be had. */
function firstValues({ options, variants }: MarketProduct): Values {
  const variant = variants.find(({ stock }) => stock > 0) ?? variants[0];
  return variant?.options ?? Object.fromEntries(options.map(({ name, values }) => [name, values[0] ?? '']));
}

/** Which variant of a product, how many, and at what price. */
export function useChoice(product: MarketProduct) {
  const [picked, setPicked] = useState<Values>({});
  const [wanted, setQuantity] = useState(1);
  const values: Values = { ...firstValues(product), ...picked };
  const variant = variantWith(product, values);
  const physical = product.kind === 'physical';
  const soldOut = physical && stockOf(product) === 'out';
  const isMissing = product.variants.length > 0 && !variant;
  const left = isMissing ? 0 : physical ? ((variant ?? product).stock ?? MOST) : 1;
  const most = Math.max(1, Math.min(left, MOST));
  const [only, ...others] = product.options;
  return {
    values,
    choose: (option: string, value: string) => setPicked({ ...picked, [option]: value }),
    /** Nobody gets a size that they did not choose: what the page starts with only tells the price. */
    toPick: product.options.find(({ name, values: all }) => all.length > 1 && picked[name] === undefined)
      ?.name,
    isPicked: (option: string) => picked[option] !== undefined,
    variant,
    quantity: Math.min(wanted, most),
    setQuantity,
    most,
    canBeHad: left > 0,
    /** The value that I chose has sold out since, while others are left. */
    gone: physical && only && others.length === 0 && !soldOut && left <= 0 ? values[only.name] : undefined,
    unitPaise: variant?.pricePaise ?? product.pricePaise,
    mrpPaise: variant?.mrpPaise ?? product.mrpPaise,
    physical,
    soldOut,
  };
}

export type Choice = ReturnType<typeof useChoice>;
