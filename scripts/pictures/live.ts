/*
 * Lists pictures of live sessions in one community, from a member's and a host's side. The session
 * that is on now is shared by three entries, which differ by person and by a press.
 */
import { demoId } from '@/service/frame/ids';

import type { Pictures } from '../lib/picture';

const ledger = `/community/${demoId('community ledger')}`;
const onNow = `${ledger}/live/${demoId('live ledger week')}`;

export const pictures: Pictures = {
  'live session, on now': { route: onNow, as: 'member' },
  'live session, a tip': {
    route: onNow,
    as: 'member',
    // Ends with the click itself, without waiting for what the press opens.
    act: (page) => page.getByRole('button', { name: /^(Send a tip|टिप भेजें)$/ }).click(),
  },
  'live session, its host': { route: onNow, as: 'creator2' },
  'live session, planned, its host': {
    route: `${ledger}/live/${demoId('live ledger tax')}`,
    as: 'creator2',
  },
  'live session, a new one': { route: `${ledger}/live/new`, as: 'creator2' },
};
