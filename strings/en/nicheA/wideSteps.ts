import { grouped } from '../../grouped';

/** The three steps of a paid consult chat. */
export const wideSteps = (name: string | null | undefined, lastMeta: string, freeMinutes?: number | null) => [
  {
    title: 'Start the chat',
    meta: freeMinutes
      ? `You pay with credits; the first ${freeMinutes === 1 ? 'minute is' : `${grouped(freeMinutes)} minutes are`} free`
      : 'You pay for each minute with your credits',
  },
  {
    title: name ? `${name} reads your questions first` : 'They read your questions first',
    meta: 'Answer them before the chat opens',
  },
  { title: 'Talk, and end it whenever you like', meta: lastMeta },
];
