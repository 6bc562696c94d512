/*
 * Lists the screens where a creator adds and edits styles and settles how orders are taken. One
 * edit route serves both cases: without `styleId` it starts a new style.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const place = `/community/${demoId('community riverside')}`;
const edit = `${place}/made-to-order/edit`;

export const pictures: Pictures = {
  'styles of a creator': { route: `${place}/made-to-order`, as: 'creator' },
  'style, a new one': { route: edit, as: 'creator' },
  'style to edit': { route: `${edit}?styleId=${demoId('style riverside plan')}`, as: 'creator' },
  'style to edit, its choices': {
    route: `${edit}?styleId=${demoId('style riverside plan')}`,
    as: 'creator',
    // Scrolls to the first choice, whose label is matched in English only.
    act: (page) => page.getByRole('textbox', { name: 'Choice 1', exact: true }).scrollIntoViewIfNeeded(),
  },
  'styles, how orders are taken': { route: `${place}/work/settings`, as: 'creator' },
};
