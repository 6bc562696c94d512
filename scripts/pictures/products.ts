/*
 * Pictures a creator's forms for one product and its variants. The product travels in the query
 * string, which the three routes share.
 */
import { demoId } from '@/service/frame/ids';
import { demoProductId } from '@/service/market/demoProductList';

import type { Pictures } from '../lib/picture';

const manage = `/community/${demoId('community riverside')}/market/manage`;
const shirt = `productId=${demoProductId('riverside', 't-shirt')}`;

export const pictures: Pictures = {
  'product form, saved': {
    route: `${manage}/new-product?${shirt}`,
    as: 'creator',
    // Waits until a text box is there, so the form and not its loading state is pictured.
    act: (page) => page.getByRole('textbox').first().waitFor(),
  },
  'product form, variants': { route: `${manage}/variants?${shirt}`, as: 'creator' },
  'product form, one variant': {
    route: `${manage}/variants?${shirt}`,
    as: 'creator',
    // Without exact, 'M' would match a piece of text with an m in it, in either case.
    act: (page) => page.getByText('M', { exact: true }).last().click(),
  },
};
