/** A question that is answered in writing. */
export const answer = {
  title: 'Answer a question',
  pick: 'Who waits',
  // Takes whole hours; 1 gives "1 hour left" and 5 gives "5 hours left".
  dueIn: (hours: number) => (hours === 1 ? '1 hour left' : `${hours} hours left`),
  // Years is text, so a range such as '2 to 4' fits as well as one number: "2 to 4 years". The
  // plural is fixed.
  ageYears: (years: string) => `${years} years`,
  topics: ['Food', 'Sleep', 'Health', 'Learning', 'Behaviour', 'Play', 'Screen time'],
  yourAnswer: 'Your answer',
  hint: 'Only the person who asked reads it.',
  tags: 'What it is about',
  saveDraft: 'Save draft',
  draftSaved: 'Draft saved',
  send: 'Send answer',
  sent: 'Sent. They know at once.',
  tooShort: 'Write a little more.',
  none: 'Nobody waits for an answer',
  noneBody: 'New questions show up here once they are paid.',
};
