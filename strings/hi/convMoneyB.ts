/*
 * Wraps the Hindi buyPay20 strings in the object that mirrors English convMoneyB.
 */
import type { convMoneyB as en } from '../en/convMoneyB';
import type { HindiOf } from '../HindiOf';
import { buyPay20 } from './convMoneyB/buyPay20';

export const convMoneyB: HindiOf<typeof en> = {
  buyPay20,
};
