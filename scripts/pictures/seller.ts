/*
 * Pictures a seller's desk in two ways: as panes in the gallery, scrolled to their end, and as the
 * real pages of a community's market. The real pages are also shown to a moderator and a manager,
 * by spreading a route and replacing the viewer.
 */
import { demoId } from '@/service/frame/ids';

import type { Picture, Pictures } from '../lib/picture';

const at = (page: string) =>
  ({ route: `/community/${demoId('community riverside')}/market/manage${page}`, as: 'creator' }) as const;

const order = (key: string) => at(`/orders/${demoId(`order riverside ${key}`)}`);

/**
 * With opens given, the first text that matches is clicked: / × \d/ finds an order line such as
 * 'Shirt × 2'.
 */
const pane = (tab: string, opens?: RegExp): Picture => ({
  route: `/gallery?section=SellerPanes&tab=${tab}`,
  as: 'creator',
  act: async (page) => {
    // A selected tab shows that the pane has been drawn; scrolling before that would measure a
    // gallery still short.
    await page.getByRole('tab', { selected: true }).first().waitFor();
    if (opens) await page.getByText(opens).first().click();
    // Scrolls the gallery element itself, as setting its scrollTop to its full height brings it to
    // the very end.
    await page.getByTestId('gallery').evaluate((gallery) => (gallery.scrollTop = gallery.scrollHeight));
  },
});

export const pictures: Pictures = {
  'seller panes, products': pane('products'),
  'seller panes, discounts': pane('discounts'),
  'seller panes, order': pane('orders', / × \d/),
  'seller desk, products': at(''),
  'seller desk, discounts': at('?tab=discounts'),
  'seller desk, returns': at('/orders?tab=returns'),
  'seller desk, packed order': order('packed'),
  'seller desk, return to decide': order('return asked'),
  'seller desk, return on its way': order('return approved'),
  'seller desk, without the right': { ...at(''), as: 'moderator' },
  'seller desk, orders without the right': { ...at('/orders'), as: 'manager' },
};
