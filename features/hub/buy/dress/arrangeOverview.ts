import type { NicheKey } from '@/contract/niche';
import type { Strings } from '@/strings/Strings';

import type { BuySection, BuySectionKey } from '../BuySection';
import type { NicheDress } from './nicheDress';

const SHOP_LED: Partial<Record<BuySectionKey, number>> = {
  shop: 0,
  consult: 1,
  shop_category: 2,
  made_to_order: 3,
  learn: 9,
};
const shopLedRank = ({ key }: BuySection) => SHOP_LED[key] ?? 5;

/** In the overview, one section shows the first row of another in that one's stead. */
function joined(
  sections: BuySection[],
  keys: [host: BuySectionKey, guest: BuySectionKey],
  changes: (host: BuySection, guest: BuySection) => Partial<BuySection>,
) {
  const [host, guest] = keys.map((key) => sections.find((each) => each.key === key && !each.empty));
  if (!host || !guest?.rows.length) return sections;
  return sections.map((section) => {
    if (section === host) return { ...host, ...changes(host, guest) };
    return section === guest ? { ...guest, offAll: true } : section;
  });
}

export function arrangeOverview(dressed: BuySection[], niche: NicheKey, dress: NicheDress, strings: Strings) {
  let sections = dressed;
  if (niche === 'gadgets_tech')
    sections = joined(sections, ['learn', 'made_to_order'], (learn, made) => ({
      heading: strings.nicheB.buyRows.courseAndOrder,
      allRows: [...learn.rows.slice(0, 1), ...made.rows.slice(0, 1)],
    }));
  if (dress.shopLed)
    sections = joined(sections, ['shop', 'consult'], (shop, consult) => ({
      onAll: 2,
      allRows: [...shop.rows.slice(0, 2), ...consult.rows.slice(0, 1), ...shop.rows.slice(2, 3)],
    })).toSorted((a, b) => shopLedRank(a) - shopLedRank(b));
  return sections.map((section) => {
    const rank = dress.order.indexOf(section.key);
    return section.allRank === undefined && rank >= 0 ? { ...section, allRank: rank } : section;
  });
}
