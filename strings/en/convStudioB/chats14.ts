export const chats14 = {
  titleAutoReplies: 'Automatic replies',
  subChats0: 'Chats · {0}',
  purposeAnswersThatGo: 'Answers that go out for you when a member writes.',
  sectionCommonQuestions: 'Common questions',
  labelPrice: 'Price',
  labelAccess: 'Access',
  labelRefunds: 'Refunds',
  labelSendTheseWithout: 'Send these without my review',
  labelAwayMessage: 'Away message',
  labelAwayText: 'Away text',
  actionSave: 'Save',
};
