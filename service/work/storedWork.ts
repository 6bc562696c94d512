import { indiaDate } from '@/contract/agreed/indiaDates';
import type { WorkSettings } from '@/contract/work';
import type { WorkRequest } from '@/contract/workRequests';
import { keptFor } from '../frame/keptFor';
import type { StoredCommunity } from '../world/StoredCommunity';
import { demoSettings, demoStyles, NO_SETTINGS } from './demoStyles';

/** What was paid, and what of it waits, is read from the request's orders alone. */
type Money =
  | 'balanceDuePaise'
  | 'paidPaise'
  | 'refundedPaise'
  | 'heldPaise'
  | 'releasedPaise'
  | 'balanceUnpaid';

export interface StoredRequest extends Omit<
  WorkRequest,
  | Money
  | 'viewer'
  | 'can'
  | 'step'
  | 'communityName'
  | 'creator'
  | 'requester'
  | 'quote'
  | 'lateDays'
  | 'maker'
  | 'acceptsAt'
  | 'problemWaits'
  | 'problemAnswered'
  | 'settlesAt'
  | 'updatedAt'
> {
  requesterId: string;
  /** Who of the team began it, or handed it over last. */
  makerId?: string;
  /** Files of its deliveries that the member sees before all is paid and accepted. */
  previewFileIds: string[];
}

export const workSettingsOf = keptFor(({ handle }: StoredCommunity) => ({
  ...NO_SETTINGS,
  ...demoSettings[handle]?.(),
}));

export const isAway = ({ awayUntil }: Pick<WorkSettings, 'awayUntil'>) =>
  awayUntil !== null && awayUntil > indiaDate();

/** The one source of a community's styles, with paused and hidden ones. */
export const stylesOf = keptFor(({ handle }: StoredCommunity) => demoStyles[handle]?.() ?? []);

export const offeredStyles = (community: StoredCommunity) =>
  stylesOf(community).filter(({ active, hidden }) => active && !hidden);
