export const manageSet07 = {
  titleJoinQuestion: 'Join question',
  subSettings0: 'Settings · {0}',
  purposeWhatNewMembers: 'What new members told you when they joined.',
  kickYourQuestion: 'Your question',
  sectionAnswers: 'Answers',
  noteAnswersAreCounted: 'Answers are counted without names. Members can change theirs.',
};

export const manageSet08 = {
  titlePaidGroups: 'Paid groups',
  subSettings0: 'Settings · {0}',
  purposeTheseStarterGroups: 'These groups came with your topic. Switch them on when you are ready to sell.',
  sectionWhyTheyWait: 'Why they wait',
};
