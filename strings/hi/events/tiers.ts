import type { tiers as en } from '../../en/events/tiers';
import type { HindiOf } from '../../HindiOf';

export const tiers: HindiOf<typeof en> = {
  noneOnSale: 'अभी कोई टिकट नहीं बिक रहा।',
  pick: 'टिकट चुनें',
  free: 'मुफ़्त',
  // Some cards put the words above the amount, and ask for them alone.
  from: (amount) => (amount ? `${amount} से` : 'शुरुआती दाम'),
  soldOut: 'सीटें भर गईं',
  ended: 'बिक्री बंद हो गई',
  opens: (day) => `बिक्री ${day} से`,
  closes: (day) => `${day} तक`,
  left: (count) => `${count} बाकी`,
  state: {
    not_started: 'बिक्री शुरू नहीं',
    on_sale: 'बिक्री चालू',
    sold_out: 'सीटें भर गईं',
    ended: 'बिक्री बंद',
  },
};
