export const convMoneyB = {};
