export const courseStudentsPage = {
  none: 'No students yet',
  noneBody: 'Whoever joins the course shows here, with how far they have got.',
  noneOfKind: 'Nobody here right now',
  more: 'Show more',
  refundTitle: (name: string) => `Refund ${name}?`,
  refundBody: (amount: string) =>
    `${amount} goes back to them and the course closes for them. A certificate that they have earned stays theirs. This cannot be undone.`,
  reason: 'Reason',
  reasonNeeded: 'Write a reason first.',
  refund: (amount: string) => `Refund ${amount}`,
  takeOut: 'Take out',
  takeOutTitle: (name: string) => `Take ${name} out?`,
  takeOutBody:
    'They paid nothing here, and the course closes for them. A certificate that they have earned stays theirs.',
  takenOut: (name: string) => `${name} was taken out`,
};
