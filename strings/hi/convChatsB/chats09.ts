/*
 * Hindi wording for a creator's message settings: who may write, free and priority messages, reply
 * time, the limit per member and the safety switches. The text promises that credits return on
 * their own when a priority message goes unanswered, so it must stay in step with the refund
 * behaviour.
 */
import type { chats09 as en } from '../../en/convChatsB/chats09';
import type { HindiOf } from '../../HindiOf';

export const chats09: HindiOf<typeof en> = {
  titleMessageSettings: 'मैसेज सेटिंग',
  subChats0: 'चैट · {0}',
  purposeWhoCanWrite: 'आपको कौन लिख सकता है, और प्रायोरिटी मैसेज कितने का है।',
  sectionWhoCanMessage: 'आपको कौन मैसेज कर सकता है',
  chipEveryone: 'सभी',
  chipGroupMembers: 'ग्रुप के सदस्य',
  chipPaidMembers: 'पेड सदस्य',
  labelFreeMessages: 'मुफ़्त मैसेज',
  helpYouAnswerWhen: 'जब समय मिले, तब जवाब दें।',
  labelPriorityMessages: 'प्रायोरिटी मैसेज',
  helpUnansweredOnesAre: 'जवाब न देने पर क्रेडिट अपने आप लौट जाते हैं।',
  labelCreditsPerPriority: 'हर प्रायोरिटी मैसेज के क्रेडिट',
  labelReplyWithin: 'जवाब देने का समय',
  labelLimitPerMember: 'हर सदस्य की सीमा',
  sectionSafety: 'सुरक्षा',
  labelGroupRulesApply: 'ग्रुप के नियम मैसेज पर भी लागू',
  labelPhotosFilesAnd: 'फ़ोटो, फ़ाइलें और वॉइस नोट',
  valueOn: 'चालू',
  valueOff: 'बंद',
  actionSave: 'सेव करें',
};
