/*
 * Hindi wording for trip terms, meant to be read before booking. A trip cancelled by the organiser
 * is promised a full refund.
 */
import type { buyTravel04 as en } from '../../en/convEvents/buyTravel04';
import type { HindiOf } from '../../HindiOf';

export const buyTravel04: HindiOf<typeof en> = {
  titleTermsAndCancellation: 'शर्तें और रद्द करना',
  subRoadTrip: 'रोड ट्रिप · {0}',
  purposeReadBeforeYou: 'बुक करने से पहले पढ़ लें।',
  sectionIfYouCancel: 'अगर आप रद्द करें',
  noteIfWeCancel: 'ट्रिप हम रद्द करें, तो आपका पूरा पैसा वापस मिलेगा।',
};
