/*
 * Hindi wording for confirming a ticket cancellation.
 */
import type { dialogB02 as en } from '../../en/convEvents/dialogB02';
import type { HindiOf } from '../../HindiOf';

/**
 * In the body {0} is the free-cancel deadline, {1} the refund, and {2}–{3} the range of days it
 * takes.
 */
export const dialogB02: HindiOf<typeof en> = {
  subMyTickets: 'मेरे टिकट · {0}',
  dialogTitleCancelYourSeat: 'अपनी सीट रद्द करें?',
  dialogBodyFreeCancelIs: '{0} तक रद्द करना मुफ़्त है। {1} आपको {2}–{3} दिन में वापस मिलेंगे।',
  actionCancelTicket: 'टिकट रद्द करें',
  actionKeepTicket: 'टिकट रहने दें',
};
