import type { OfferKind } from '@/contract/offers';
import { demoId } from '../../../frame/ids';
import { WEB_URL } from '../../../frame/webUrl';
import type { CastName } from '../../people';
import type { DemoPost } from '../DemoCommunity';

/** A post that offers something; `name` is what its demo id is made of. */
export const offerPost = (
  by: CastName,
  at: string,
  [kind, name, title, text]: [kind: OfferKind, name: string, title: string, text?: string],
): DemoPost => ({ by, at, kind: 'offer', text, payload: { offer: { kind, id: demoId(name) }, title } });

export const linkPost = (by: CastName, at: string, path: string, words = ''): DemoPost => ({
  by,
  at,
  text: `${words} ${WEB_URL}${path}`.trim(),
});
