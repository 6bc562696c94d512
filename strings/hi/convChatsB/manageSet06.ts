/*
 * Hindi wording for the storage that chat media takes up.
 */
import type { manageSet06 as en } from '../../en/convChatsB/manageSet06';
import type { HindiOf } from '../../HindiOf';

/**
 * Units are part of the text: {0} must arrive in MB and {1} in GB.
 */
export const manageSet06: HindiOf<typeof en> = {
  titleVoiceAndVideo: 'वॉइस और वीडियो',
  subSettings0: 'सेटिंग · {0}',
  purposeVoiceNotesAnd: 'आपकी चैट के वॉइस नोट, वीडियो, फ़ोटो और फ़ाइलें इसी जगह में रहती हैं।',
  t170MBOf: '{1} GB में से {0} MB',
  tagAlmostFull: 'लगभग भर गया',
};
