import type { Order } from '@/contract/orders';

export const orderNumber = ({ id, number }: Pick<Order, 'id' | 'number'>) => number ?? id.slice(0, 8);
