/*
 * Builds the pictures of day cards, keyed by title. Three are community pages, whose ids come from
 * a handle through demoId; two show the same gallery section as different people.
 */
import { demoId } from '@/service/frame/ids';

import type { PersonName } from '../lib/people';
import type { Picture, Pictures } from '../lib/picture';

const kinds = (as: PersonName): Picture => ({
  route: '/gallery?section=KindCards',
  as,
  // nth counts from zero, so this waits up to 60 seconds for the third card.
  act: (shown) => shown.getByTestId('today-card').nth(2).waitFor({ timeout: 60_000 }),
});

const page = (handle: string, as: PersonName) => ({
  route: `/community/${demoId(`community ${handle}`)}`,
  as,
});

export const pictures: Pictures = {
  'day card kinds': kinds('member'),
  'day card kinds of small communities': kinds('manager'),
  'day card on the page': page('riverside', 'member'),
  'day card on the page, exam': page('chalk', 'member'),
  'day card on the page, paid group': page('promptly', 'creator2'),
};
