import { openAgain } from './writing';

export const poll = {
  question: 'Question',
  questionPlaceholder: 'What do you want to ask?',
  option: (position: number) => `Answer ${position}`,
  addOption: 'Add an answer',
  removeOption: (position: number) => `Remove answer ${position}`,
  anonymous: 'Hide who voted',
  anonymousHint: 'Nobody sees names, not even you',
  multiple: 'More than one answer',
  multipleHint: 'People can pick as many as they like',
  quiz: 'Make it a quiz',
  quizHint: 'The first answer is the right one. We mix them up.',
  closes: 'Closes',
  closesNever: 'Stays open',
  closesIn: (hours: number) =>
    hours < 48 ? (hours === 1 ? 'In 1 hour' : `In ${hours} hours`) : `In ${Math.round(hours / 24)} days`,
  send: 'Post poll',
  needQuestion: 'Write the question.',
  needAnswers: 'Add at least two answers.',
  sameAnswer: 'This answer is there already.',
  notPosted: 'Your poll wasn’t posted. Nothing is lost.',
  openAgain,
};
