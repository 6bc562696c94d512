import { alertForm } from './nicheA/alertForm';
import { alerts } from './nicheA/alerts';
import { consultStaff } from './nicheA/consultStaff';
import { looks } from './nicheA/looks';
import type { nicheA as en } from '../en/nicheA';
import { practisePurpose } from './nicheA/practisePurpose';
import { wideSteps } from './nicheA/wideSteps';
import type { HindiOf } from '../HindiOf';
import { today } from './nicheA/today';
import { owned } from './nicheA/owned';
import { crumb } from './nicheA/crumb';

export const nicheA: HindiOf<typeof en> = {
  cook: { servesN: (count: number) => (count === 1 ? '1 व्यक्ति के लिए' : `${count} लोगों के लिए`) },
  alerts,
  alertForm,
  ...looks,
  practisePurpose,
  wideSteps,
  owned,
  consultStaff,
  today,
  coursePage: {
    learning: (students) => `${students} छात्र।`,
    count: (lessons, students) => `${lessons} लेसन${students > 0 ? `, ${students} छात्र` : ''}।`,
    minutes: (minutes) => `${minutes} मिनट`,
    free: 'मुफ़्त',
    lessonsHeading: (lessons) => (lessons === 1 ? 'लेसन' : `${lessons} लेसन की शुरुआत`),
  },
  comparisons: { crumb },
};
