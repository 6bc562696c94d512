/*
 * Hindi text for automatic chat replies, covering common questions and an away message. One label
 * offers sending answers without the creator seeing them first, so its wording must stay explicit.
 */
import type { chats14 as en } from '../../en/convStudioB/chats14';
import type { HindiOf } from '../../HindiOf';

export const chats14: HindiOf<typeof en> = {
  titleAutoReplies: 'अपने आप जवाब',
  subChats0: 'चैट · {0}',
  purposeAnswersThatGo: 'किसी सदस्य के लिखने पर आपकी ओर से जाने वाले जवाब।',
  sectionCommonQuestions: 'आम सवाल',
  labelPrice: 'दाम',
  labelAccess: 'एक्सेस',
  labelRefunds: 'रिफ़ंड',
  labelSendTheseWithout: 'इन्हें मेरे देखे बिना भेजें',
  labelAwayMessage: 'जब आप न हों, तब का मैसेज',
  labelAwayText: 'मैसेज में क्या लिखा हो',
  actionSave: 'सेव करें',
};
