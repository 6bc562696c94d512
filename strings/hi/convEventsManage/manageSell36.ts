/*
 * Hindi wording for deciding who sleeps in which room on a trip, with chips for the stops.
 */
import type { manageSell36 as en } from '../../en/convEventsManage/manageSell36';
import type { HindiOf } from '../../HindiOf';

export const manageSell36: HindiOf<typeof en> = {
  titleRooms: 'कमरे',
  subTrips0: 'ट्रिप · {0}',
  labelAdd: 'कमरा जोड़ें',
  purposeWhoSleepsWhere: 'कौन कहाँ ठहरेगा, {0}।',
  chipShimla: 'शिमला',
  chipKalpa: 'कल्पा',
  chipKaza: 'काज़ा',
};
