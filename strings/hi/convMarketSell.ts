/*
 * Collects the Hindi wording for sellers' products, options, recommendations and returns.
 */
import { dialogB09 } from './convMarketSell/dialogB09';
import { dialogE23 } from './convMarketSell/dialogE23';
import { manageSell03 } from './convMarketSell/manageSell03';
import { manageSell27 } from './convMarketSell/manageSell27';
import { manageSell31 } from './convMarketSell/manageSell31';
import { manageSell55 } from './convMarketSell/manageSell55';

/**
 * The type is inferred here; each imported section carries its own check against English.
 */
export const convMarketSell = {
  dialogB09,
  dialogE23,
  manageSell03,
  manageSell27,
  manageSell31,
  manageSell55,
};
