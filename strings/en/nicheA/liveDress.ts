/*
 * Titles and purposes for live workouts, cook-alongs and market sessions. The trading notices come
 * from courseSebi, so courses and sessions share one text.
 */
import { courseSebi } from './courseSebi';

export const liveDress = {
  fitTitle: 'Live workouts',
  fitPurpose: (name: string) => `Train along with ${name}, from wherever you are.`,
  cookTitle: 'Cook-alongs',
  cookPurpose: (name: string) => `Cook with ${name}, step by step, in your own kitchen.`,
  tradeTitle: 'Live market sessions',
  tradePurpose: (name: string) => `Learn to read the market with ${name}.`,
  sebi: courseSebi,
};
