import { alertForm } from './nicheA/alertForm';
import { alerts } from './nicheA/alerts';
import { tests } from './nicheA/tests';
import { consult } from './nicheA/consult';
import { consultManage } from './nicheA/consultManage';
import { consultStaff } from './nicheA/consultStaff';
import { looks } from './nicheA/looks';
import { practisePurpose } from './nicheA/practisePurpose';
import { sebi } from './nicheA/sebi';
import { wideSteps } from './nicheA/wideSteps';
import { today } from './nicheA/today';
import { owned } from './nicheA/owned';
import { programs } from './nicheA/programs';
import { liveDress } from './nicheA/liveDress';
import { danceBatches } from './nicheA/danceBatches';

export const nicheA = {
  cook: { servesN: (count: number) => `Serves ${count}` },
  alerts,
  alertForm,
  tests,
  danceBatches,
  ...looks,
  liveDress,
  courseSebi: sebi,
  practisePurpose,
  wideSteps,
  owned,
  programs,
  consult,
  consultManage,
  consultStaff,
  today,
  coursePage: {
    learning: (students: number) => `${students} learning.`,
    count: (lessons: number, students: number) =>
      `${lessons === 1 ? '1 lesson' : `${lessons} lessons`}${students > 0 ? `, ${students} learning` : ''}.`,
    minutes: (minutes: number) => `${minutes} min`,
    free: 'free',
    lessonsHeading: (lessons: number) => (lessons === 1 ? 'The lesson' : `How the ${lessons} lessons begin`),
  },
};
