import { page } from './batches/page';
import { manage } from './batches/manage';

export const batches = {
  ...manage,
  ...page,
  hubLine: (count: number) => (count === 1 ? '1 batch' : `${count} batches`),
  hubLineMine: (name: string) => `You’re in ${name}`,
  hubEmptyCreator: 'Start your first batch',
  dayShort: { MO: 'Mon', TU: 'Tue', WE: 'Wed', TH: 'Thu', FR: 'Fri', SA: 'Sat', SU: 'Sun' },
  everyDay: 'Every day',
  over: 'Over',
  addToCalendar: 'Add to calendar',
  present: 'Present',
  late: 'Late',
  absent: 'Absent',
  excused: 'Excused',
  notMarked: 'Not marked',
  ok: 'OK',
  payNow: 'Pay now',
  feeTitle: (month: string, amount: string) => `${month} fee, ${amount}`,
  feeTitleOnce: (amount: string) => `Fee, ${amount}`,
  feeTitlePart: (part: number, of: number, amount: string) => `Part ${part} of ${of}, ${amount}`,
  feePaused: 'Your place is paused. Pay to join the classes again.',
  awaitingLine: (lapses: string) => `Pay by ${lapses} to keep your place.`,
  feeDueKeep: (due: string, pauses: string) => `Due ${due}. Pay by ${pauses} to keep your place.`,
  feeOverdue: (pauses: string) => `Overdue. The last day to pay was ${pauses}.`,
  feeDue: (due: string) => `Due ${due}`,
  cohort: {
    joinCohort: 'Join the cohort',
    submit: {
      practice: 'Send practice',
      assignment: 'Submit assignment',
      project: 'Submit project',
      answer: 'Submit answer',
    },
  },
  widget: {
    mine: 'Your batch',
    open: 'Open batch',
    paid: 'Fee paid',
    next: (when: string) => `Next class ${when}`,
    willMiss: (when: string) => `You said you’ll miss ${when}`,
    attended: (got: number, held: number) =>
      `${got} of ${held === 1 ? '1 class' : `${held} classes`} attended this month`,
    see: 'See batch',
    join: 'Join the batch',
  },
};
