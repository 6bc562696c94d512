import { practisePurpose } from './nicheA/practisePurpose';
import { sebi } from './nicheA/sebi';
import { wideSteps } from './nicheA/wideSteps';

export const nicheA = {
  courseSebi: sebi,
  liveDress: { sebi },
  practisePurpose,
  wideSteps,
};
