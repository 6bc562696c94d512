import type { DealAlert } from '@/contract/alertPosts';
import { checkText, checkWhole } from '../frame/checkField';
import { refuseFields } from '../frame/Refusal';
import { checkLink } from './checkJob';

export function checkMoment(record: { [field: string]: unknown }, field: string) {
  const moment = record[field];
  if (moment === null || moment === undefined) return null;
  return Number.isNaN(Date.parse(String(moment)))
    ? refuseFields({ path: [field], code: 'invalid_format' })
    : new Date(String(moment)).toISOString();
}

export function checkDeal(deal: DealAlert | undefined): DealAlert {
  const [product, store] = [checkText(deal, 'product', { max: 160 }), checkText(deal, 'store', { max: 60 })];
  const [url, pricePaise] = [checkLink(deal, 'url'), checkWhole(deal, 'pricePaise')];
  return { ...deal!, product, store, url, pricePaise, endsAt: checkMoment({ ...deal }, 'endsAt') };
}
