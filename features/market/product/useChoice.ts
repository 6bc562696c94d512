import { useState } from 'react';

import type { MarketProduct, ProductVariant } from '@/contract/market';

import { stockOf } from '../kit/stockOf';

type Values = ProductVariant['options'];
type ForChoice = Pick<
  MarketProduct,
  'kind' | 'options' | 'variants' | 'stock' | 'lowStock' | 'pricePaise' | 'mrpPaise'
>;

const MOST = 20;

const fitting = ({ variants }: Pick<MarketProduct, 'variants'>, picked: Values) =>
  variants.filter(({ options }) => Object.entries(picked).every(([name, value]) => options[name] === value));

/**
 * What is not chosen yet does not limit: a variant that can be had stands for it, at the price of the lists if one of them
 * costs that, else the dearest. A set isn't sold at the price of one piece.
 */
export function variantWith(product: Pick<MarketProduct, 'variants' | 'pricePaise'>, picked: Values) {
  const all = fitting(product, picked);
  const left = all.filter(({ stock }) => stock > 0);
  const dearest = (left.length > 0 ? left : all).toSorted((one, other) => other.pricePaise - one.pricePaise);
  return dearest.find(({ pricePaise }) => pricePaise === product.pricePaise) ?? dearest[0];
}

/** A size has what is left of it in all colours, until one is chosen. */
export function leftWith(product: Pick<MarketProduct, 'variants'>, picked: Values) {
  const left = fitting(product, picked).filter(({ stock }) => stock > 0);
  return { stock: left.reduce((sum, { stock }) => sum + stock, 0), low: left.every(({ low }) => low) };
}

/**
 * What is chosen together with this value. A size limits its colours, never a colour the sizes: what has sold out in it
 * is asked again.
 */
export function choosing(
  product: Pick<MarketProduct, 'kind' | 'options' | 'variants' | 'pricePaise'>,
  chosen: Values,
  option: string,
  value: string,
): Values {
  const all = { ...chosen, [option]: value };
  const canBeHad = (values: Values) => (variantWith(product, values)?.stock ?? 0) > 0;
  if (product.kind !== 'physical' || canBeHad(all)) return all;
  const names = product.options.map(({ name }) => name);
  const below = names.slice(names.indexOf(option) + 1);
  const rest = Object.fromEntries(Object.entries(all).filter(([name]) => !below.includes(name)));
  // With no colour left of a size, people still ask to be told of the one that they chose.
  return canBeHad(rest) ? rest : all;
}

/** Where there is one value only, nobody has to choose it. */
const onlyValues = ({ options }: Pick<MarketProduct, 'options'>): Values =>
  Object.fromEntries(
    options.flatMap(({ name, values: [only, other] }) => (only && !other ? [[name, only]] : [])),
  );

/** Which variant of a product, how many, and at what price. */
export function useChoice(product: ForChoice) {
  const [chosen, setChosen] = useState<Values>({});
  const [wanted, setQuantity] = useState(1);
  const values = { ...onlyValues(product), ...chosen };
  const variant = variantWith(product, values);
  const physical = product.kind === 'physical';
  const soldOut = physical && stockOf(product) === 'out';
  const isMissing = product.variants.length > 0 && !variant;
  const left = isMissing ? 0 : physical ? ((variant ?? product).stock ?? MOST) : 1;
  const most = Math.max(1, Math.min(left, MOST));
  const [only, ...others] = product.options;
  return {
    values,
    choose: (option: string, value: string) => setChosen(choosing(product, chosen, option, value)),
    /** Nobody gets a size that they did not choose. */
    toChoose: product.options.find(({ name }) => values[name] === undefined)?.name,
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
