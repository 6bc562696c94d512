/*
 * Hindi wording for the calls a seller offers and the weekly hours for them.
 */
import type { manageSell17 as en } from '../../en/convEventsManage/manageSell17';
import type { HindiOf } from '../../HindiOf';

/**
 * valueOff reads as a day off, so it suits a day's row but not a switch. The help text states that
 * times are Indian time.
 */
export const manageSell17: HindiOf<typeof en> = {
  title10Calls: '1:{0} कॉल',
  subSelling0: 'बिक्री · {0}',
  labelAdd: 'कॉल जोड़ें',
  purposeCallTypesMembers: 'मेंबर कौन-सी कॉल बुक कर सकते हैं, और कब।',
  sectionYourHours: 'कॉल का समय',
  labelMonToFri: 'सोम से शुक्र',
  labelSaturday: 'शनिवार',
  labelSunday: 'रविवार',
  valueOff: 'छुट्टी',
  labelGapBetweenCalls: 'दो कॉल के बीच का समय',
  labelBookAtLeast: 'आपको कब तक पता चले',
  helpTimesShowIn: 'सभी समय भारतीय समय में हैं।',
};
