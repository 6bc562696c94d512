/*
 * Gathers the nicheA wording into one object, so that screens read it through a single import.
 * Most parts sit under their own key, while looks is spread and puts its keys directly on the
 * object.
 */
import { alertForm } from './nicheA/alertForm';
import { alerts } from './nicheA/alerts';
import { consultStaff } from './nicheA/consultStaff';
import { looks } from './nicheA/looks';
import { practisePurpose } from './nicheA/practisePurpose';
import { wideSteps } from './nicheA/wideSteps';
import { today } from './nicheA/today';
import { owned } from './nicheA/owned';
import { crumb } from './nicheA/crumb';

/**
 * Spreading looks adds the keys look and looks here; a key of the same name written further down
 * would replace them.
 */
export const nicheA = {
  cook: { servesN: (count: number) => `Serves ${count}` },
  alerts,
  alertForm,
  ...looks,
  practisePurpose,
  wideSteps,
  owned,
  consultStaff,
  today,
  coursePage: {
    learning: (students: number) => `${students} learning.`,
    // The learner part appears only above zero: (1, 0) gives "1 lesson." and (3, 12) gives "3
    // lessons, 12 learning."
    count: (lessons: number, students: number) =>
      `${lessons === 1 ? '1 lesson' : `${lessons} lessons`}${students > 0 ? `, ${students} learning` : ''}.`,
    minutes: (minutes: number) => `${minutes} min`,
    free: 'free',
    lessonsHeading: (lessons: number) => (lessons === 1 ? 'The lesson' : `How the ${lessons} lessons begin`),
  },
  comparisons: { crumb },
};
