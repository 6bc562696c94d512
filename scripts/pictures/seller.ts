import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const at = (page: string) =>
  ({ route: `/community/${demoId('community riverside')}/market/manage${page}`, as: 'creator' }) as const;

const order = (key: string) => at(`/orders/${demoId(`order riverside ${key}`)}`);

export const pictures: Pictures = {
  'seller desk, products': at(''),
  'seller desk, discounts': at('?tab=discounts'),
  'seller desk, returns': at('/orders?tab=returns'),
  'seller desk, packed order': order('packed'),
  'seller desk, return to decide': order('return asked'),
  'seller desk, return on its way': order('return approved'),
};
