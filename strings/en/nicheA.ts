import { looks } from './nicheA/looks';
import { retreat } from './nicheA/retreat';
import { practisePurpose } from './nicheA/practisePurpose';
import { sebi } from './nicheA/sebi';
import { wideSteps } from './nicheA/wideSteps';
import { today } from './nicheA/today';
import { owned } from './nicheA/owned';
import { programs } from './nicheA/programs';
import { liveDress } from './nicheA/liveDress';

export const nicheA = {
  ...retreat,
  ...looks,
  liveDress,
  courseSebi: sebi,
  practisePurpose,
  wideSteps,
  owned,
  programs,
  consult: {
    guidance: 'Readings are guidance. They do not replace a doctor, a lawyer or a financial adviser.',
  },
  today,
};
