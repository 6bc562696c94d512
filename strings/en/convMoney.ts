export const convMoney = {};
