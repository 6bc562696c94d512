/** The tool that holds all forms of a community. */
export const intakeTool = {
  title: 'Questions for members',
  crumb: 'Questions',
  purpose: 'What people answer before or after they buy from you.',
  answersPurpose: 'What people told you. Only you and your team read it.',
  newTag: 'New',
  consultChat: 'Consult chat',
  forMeta: (title: string, time: string) => `For ${title} · ${time}`,
  noFormHead: 'Without questions so far',
  noFormMeta: (kind: string) => `${kind} · nothing is asked`,
  addForm: 'Add',
  newForm: 'New form',
  newFormTitle: 'What are the questions for?',
  newFormSub: 'Each thing that you sell has a form of its own.',
  newFormNone: 'All that you sell has its questions already.',
  none: 'No questions yet',
  newCount: (count: number) => (count === 1 ? '1 new answer' : `${count} new answers`),
};
