/*
 * Labels what a creator sets up around consults: questions asked beforehand, a call beside the
 * chat and delivery times.
 */
import { dueWords } from '../dueWords';

/** What a creator sets up around consults. */
export const manage = {
  chat: 'Consult chat',
  questions: 'Questions before a chat',
  questionsSub: 'members answer them once',
  required: 'Must be answered',
  optionalQ: 'Optional',
  addQuestion: 'Add a question',
  callSlot: 'A call beside the chat',
  callNoneRow: 'No call is offered',
  callPickBelow: 'Pick one of your calls below.',
  callSetUpHint: 'Set up a call that members can book.',
  callAdd: 'Add a call',
  minutes: (count: number) => `${count} min`,
  callStop: 'Stop offering it',
  callHint: 'Members see it on your consult page.',
  archive: 'Hidden',
  // dueWords turns the hours into words and only “ready in” is added here, so its result has to
  // read on from that.
  deliverIn: (hours: number) => `ready in ${dueWords(hours)}`,
  dueToday: (count: number) => `${count} due today`,
};
