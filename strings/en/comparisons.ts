/*
 * Carries a poll from the empty list through its question, options and prices to its removal. The
 * market title is imported as title because this object is itself called comparisons.
 */
import { comparisons as title } from './market/comparisons';
import { crumb } from './nicheA/crumb';

export const comparisons = {
  title,
  crumb,
  purpose: 'Members vote on these beside your picks.',
  none: 'No polls yet',
  noneLine: 'Ask your members which product they would choose.',
  add: 'New poll',
  question: 'Question',
  questionExample: 'Which one would you buy?',
  // The number is printed as it comes, so a caller with a zero-based index has to add 1 to begin
  // at “Option 1”.
  option: (number: number) => `Option ${number}`,
  price: 'Price',
  addOption: 'Add an option',
  fromPicks: 'Or take one of your picks',
  start: 'Start poll',
  needQuestion: 'Write a question.',
  needOptions: 'Give at least two options.',
  badPrice: 'Check the prices.',
  remove: 'Remove',
  removeOf: (question: string) => `Remove: ${question}`,
  removeTitle: 'Remove this poll?',
  removeLine: 'Members no longer see it, and its votes are gone.',
  keep: 'Keep it',
};
