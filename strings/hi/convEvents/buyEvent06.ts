/*
 * Hindi heading text for the questions and answers about preparing for a trip.
 */
import type { buyEvent06 as en } from '../../en/convEvents/buyEvent06';
import type { HindiOf } from '../../HindiOf';

export const buyEvent06: HindiOf<typeof en> = {
  titlePlanningQA: 'तैयारी के सवाल-जवाब',
  subTrips0: 'ट्रिप · {0}',
};
