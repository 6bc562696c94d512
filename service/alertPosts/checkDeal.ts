import type { DealAlert } from '@/contract/alertPosts';
import { picksOf } from '../creators/picks';
import { checkText, checkWhole } from '../frame/checkField';
import { refuseFields } from '../frame/Refusal';
import type { StoredCommunity } from '../world/StoredCommunity';
import { checkLink } from './checkJob';

function sameAddress(url: string) {
  const { host, pathname, search } = new URL(url);
  return host.replace(/^www\./, '') + pathname.replace(/\/$/, '') + search;
}

/** The pick of the community that leads to the same page of a store: members can be told when its price falls. */
const pickAt = (community: StoredCommunity, url: string) =>
  picksOf(community).find((pick) => !pick.archivedAt && sameAddress(pick.url) === sameAddress(url));

export function checkMoment(record: { [field: string]: unknown }, field: string) {
  const moment = record[field];
  if (moment === null || moment === undefined) return null;
  return Number.isNaN(Date.parse(String(moment)))
    ? refuseFields({ path: [field], code: 'invalid_format' })
    : new Date(String(moment)).toISOString();
}

export function checkDeal(community: StoredCommunity, deal: DealAlert | undefined): DealAlert {
  const [product, store] = [checkText(deal, 'product', { max: 160 }), checkText(deal, 'store', { max: 60 })];
  const [url, pricePaise] = [checkLink(deal, 'url'), checkWhole(deal, 'pricePaise')];
  const pickId = pickAt(community, url)?.id;
  return { ...deal!, product, store, url, pricePaise, pickId, endsAt: checkMoment({ ...deal }, 'endsAt') };
}
