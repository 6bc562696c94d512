import type { nicheA as en } from '../en/nicheA';
import { practisePurpose } from './nicheA/practisePurpose';
import { sebi } from './nicheA/sebi';
import { wideSteps } from './nicheA/wideSteps';
import type { HindiOf } from '../HindiOf';

export const nicheA: HindiOf<typeof en> = {
  courseSebi: sebi,
  liveDress: { sebi },
  practisePurpose,
  wideSteps,
};
