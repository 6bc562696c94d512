import type { orders as en } from '../en/orders';
import type { HindiOf } from '../HindiOf';

export const orders: HindiOf<typeof en> = {};
