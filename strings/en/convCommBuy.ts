export const convCommBuy = {};
