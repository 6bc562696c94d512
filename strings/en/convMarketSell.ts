/*
 * Brings together shop texts for both sides: ordering made-to-order work, and managing products,
 * options, picks, returns and listings. Each key equals its import name, so a renamed import has
 * to be followed wherever the key is read.
 */
import { buyAi09 } from './convMarketSell/buyAi09';
import { buyMto02 } from './convMarketSell/buyMto02';
import { buyMto05 } from './convMarketSell/buyMto05';
import { dialogB09 } from './convMarketSell/dialogB09';
import { dialogE23 } from './convMarketSell/dialogE23';
import { manageSell03 } from './convMarketSell/manageSell03';
import { manageSell24 } from './convMarketSell/manageSell24';
import { manageSell27 } from './convMarketSell/manageSell27';
import { manageSell31 } from './convMarketSell/manageSell31';
import { manageSell55 } from './convMarketSell/manageSell55';

export const convMarketSell = {
  buyAi09,
  buyMto02,
  buyMto05,
  dialogB09,
  dialogE23,
  manageSell03,
  manageSell24,
  manageSell27,
  manageSell31,
  manageSell55,
};
