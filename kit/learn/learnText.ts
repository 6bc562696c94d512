import { typeStyle } from '../text/typeScale';

/** The title and the small line of a step or a fact; their colours are set where they are used. */
export const learnText = { t: typeStyle('row'), m: typeStyle('meta') };
