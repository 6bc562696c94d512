/*
 * Hindi text for reminding members who have stopped coming.
 */
import type { manageMem04 as en } from '../../en/convStudioB/manageMem04';
import type { HindiOf } from '../../HindiOf';

/**
 * In the greeting mHi0This, {0} is the member's name, whereas in the purpose line and mAfter0Quiet
 * it is a number of days.
 */
export const manageMem04: HindiOf<typeof en> = {
  titleGoingQuiet: 'जो सदस्य नहीं आ रहे',
  subMembers0: 'मेंबर · {0}',
  purposeMembersWhoHave: 'जो मेंबर {0} दिन से नहीं आए। जिन्हें याद दिलाना है, उन पर टैप करें।',
  hSendANudge: 'याद दिलाएँ',
  mAfter0Quiet: '{0} दिन से चुप लोगों के लिए',
  mHi0This: 'नमस्ते {0}, काफ़ी दिनों से आप दिखे नहीं। सब कैसा चल रहा है?',
  actionEditMessage: 'मैसेज बदलें',
};
