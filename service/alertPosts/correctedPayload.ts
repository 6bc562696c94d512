import type { AlertPayload, JobAlert } from '@/contract/alertPosts';

import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { StoredMessage } from '../world/StoredMessage';
import { checkDeal } from './checkDeal';
import { checkJob } from './checkJob';
import { correctedNote } from './marketNotes';

/** What a post carries once it was corrected. What was closed by hand stays closed. Prices are changed in a way of their own. */
export function correctedPayload(
  community: StoredCommunity,
  message: StoredMessage,
  sent: StoredMessage['payload'],
  me: Person,
) {
  const { kind, payload } = message;
  if (kind === 'deal') {
    const { pricePaise, url, pickId } = (payload as AlertPayload).deal!;
    const deal = { ...checkDeal(community, (sent as AlertPayload | undefined)?.deal), pricePaise };
    // Its pick may have gone on to another store.
    if (deal.url === url) deal.pickId = pickId;
    return { ...payload, title: deal.product, deal };
  }
  if (kind === 'market_note') return correctedNote(message, sent, me);
  if (kind !== 'job_alert') return sent;
  const jobAlert = checkJob(sent?.jobAlert as JobAlert | undefined);
  return { ...payload, title: jobAlert.role, jobAlert };
}
