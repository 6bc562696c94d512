import { buyPay20 } from './convMoneyB/buyPay20';

export const convMoneyB = {
  buyPay20,
};
