/*
 * Hindi wording for a product's sizes and options, each with its own price and stock, and for
 * switching off sold-out ones.
 */
import type { manageSell03 as en } from '../../en/convMarketSell/manageSell03';
import type { HindiOf } from '../../HindiOf';

export const manageSell03: HindiOf<typeof en> = {
  titleSizesAndOptions: 'साइज़ और विकल्प',
  sub01: '{0} · {1}',
  labelAdd: 'जोड़ें',
  purposeEachOptionHas: 'हर विकल्प का अपना दाम और अपना स्टॉक है।',
  labelTurnOffSoldOut: 'बिक चुके विकल्प बंद करें',
  actionAddAnOption: 'विकल्प जोड़ें',
};
