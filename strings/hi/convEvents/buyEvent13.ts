/*
 * Hindi wording for a ticket whose trip the community cancelled, naming someone to ask and
 * offering other trips.
 */
import type { buyEvent13 as en } from '../../en/convEvents/buyEvent13';
import type { HindiOf } from '../../HindiOf';

export const buyEvent13: HindiOf<typeof en> = {
  titleRaftingWeekend: 'राफ़्टिंग वीकेंड',
  subMyTickets: 'मेरे टिकट · {0}',
  tagCancelledByCommunity: 'कम्युनिटी ने रद्द किया',
  t17ThisTripWonT: 'यह ट्रिप अब नहीं होगी',
  m01: '{0} · {1}',
  spanAsk0: '{0} से पूछें',
  actionSeeOtherTrips: 'दूसरी ट्रिप देखें',
};
