/*
 * Holds the intake forms of the demo communities and turns them into stored forms. TOLD lists them
 * by community handle in a short notation, with owners and people given by name; demoForms looks
 * up one handle and works out ids and times from those names. As the ids come from the names,
 * other demo data can refer to a form's owner or to an answer without reading it from here. A
 * renamed owner therefore has to be renamed wherever its name is used.
 */
import type {
  IntakeField,
  IntakeFieldType,
  IntakeOwnerType,
  IntakeValues,
  IntakeWhen,
} from '@/contract/intake';
import { demoId } from '../frame/ids';
import { moment } from '../world/clock';
import { type CastName, personId } from '../world/people';
import type { StoredForm } from './storedForms';

/**
 * One form in short notation. The name in owner is put through demoId as it stands, so it has to
 * match the name under which the owner itself was given its id.
 */
interface Told {
  /** The type of the owner, and its name in the demo world. */
  owner: [IntakeOwnerType, string];
  title: string;
  /** What was ordered with each of the answers. */
  sold?: string;
  /**
   * Left out, it becomes 'before_pay'; of the forms below only the one for the hills course sets
   * it.
   */
  when?: IntakeWhen;
  /**
   * The same list goes to the form and to each of its answers, as an answer keeps the questions it
   * was given for.
   */
  fields: IntakeField[];
  /**
   * The time is in the notation of moment, and its ending matters too: one that ends in 'h' makes
   * an answer that the team has not opened yet.
   */
  answers?: [who: CastName, at: string, values: IntakeValues][];
}

/**
 * What is in more comes last, so it can add options, a section or a hint, and would also win over
 * required.
 */
const must = (
  key: string,
  type: IntakeFieldType,
  label: string,
  more: Partial<IntakeField> = {},
): IntakeField => ({
  key,
  type,
  label,
  required: true,
  ...more,
});

/**
 * Takes the same arguments as must, and sets required after everything else, so that false holds
 * whatever more says.
 */
const maybe: typeof must = (...field) => ({ ...must(...field), required: false });

/**
 * Shared by the half-marathon course and the call about running form, so a change here shows in
 * both.
 */
const pains = must('pains', 'multi_choice', 'Does anything hurt when you run?', {
  options: ['Knees', 'Shins', 'Heels', 'Back', 'None of these'],
  sensitive: true,
});

const question = must('question', 'long_text', 'What would you like to know?');

/**
 * Spread into the last argument of a question to put it under this heading; questions that need
 * more, such as weight_kg, spread it into a larger object.
 */
const you = { section: 'About you' };
const trail = { section: 'On the trail' };

/**
 * The race days in here are worked out once, when the module loads, and cut to their first ten
 * characters, the day without the time. The times of the answers are worked out at each call of
 * demoForms instead.
 */
const TOLD: Record<string, Told[]> = {
  riverside: [
    {
      owner: ['product', 'course riverside half-marathon'],
      title: 'Before you begin',
      fields: [
        must('longest_run', 'number', 'Your longest run, in km'),
        must('days', 'choice', 'Days a week that you can run', { options: ['Two', 'Three', 'Four or more'] }),
        pains,
        maybe('race', 'text', 'The race you have in mind'),
      ],
      answers: [['imran', '9d 19:10', { longest_run: 12.5, days: 'Three', pains: ['Knees'] }]],
    },
    {
      owner: ['product', 'course riverside hills'],
      title: 'Where do you run?',
      when: 'after_pay',
      fields: [must('town', 'place', 'Your town'), maybe('hill', 'text', 'The nearest hill')],
    },
    {
      owner: ['event', 'event riverside monsoon-trek'],
      title: 'For the trail weekend',
      fields: [
        must('full_name', 'text', 'Name as on your ID', you),
        must('birth_date', 'date', 'Date of birth', you),
        maybe('birth_time', 'time', 'Time', you),
        maybe('height_cm', 'number', 'Height, cm', you),
        maybe('weight_kg', 'number', 'Weight, kg', { ...you, sensitive: true }),
        must('food', 'choice', 'Food', { ...trail, options: ['Veg', 'Jain', 'Anything'] }),
        maybe('tent', 'toggle', 'I bring my own tent', trail),
        maybe('doctors_note', 'upload', 'Doctor’s note', {
          ...trail,
          hint: 'If you are over 60',
          sensitive: true,
        }),
        maybe('shoes', 'photos', 'Your shoes', {
          ...trail,
          hint: 'Show the soles: wet rock needs grip.',
          sensitive: true,
        }),
        maybe('notes', 'long_text', 'Anything we should know?', trail),
      ],
    },
    {
      owner: ['booking_type', 'session riverside form'],
      title: 'Before our call',
      fields: [question, pains],
    },
    {
      owner: ['report_type', 'report riverside race-plan'],
      title: 'For your race plan',
      sold: 'A plan for your race',
      fields: [must('race_day', 'date', 'Race day'), question],
      answers: [
        [
          'neha',
          '20h',
          { race_day: moment('+40d').slice(0, 10), question: 'Can I get under an hour for 10K?' },
        ],
        [
          'arjun',
          '12d 08:00',
          { race_day: moment('+25d').slice(0, 10), question: 'How do I pace my first 10K?' },
        ],
      ],
    },
  ],
  ledger: [{ owner: ['consult', 'community ledger'], title: 'Before we chat', fields: [question] }],
  taara: [
    {
      owner: ['consult', 'community taara'],
      title: 'For your reading',
      fields: [
        must('full_name', 'text', 'Full name', { profileKey: 'full_name' }),
        must('birth_date', 'date', 'Date of birth', { profileKey: 'birth_date' }),
        maybe('birth_time', 'time', 'Time of birth', { profileKey: 'birth_time' }),
        must('birth_place', 'place', 'Place of birth', { profileKey: 'birth_place' }),
        question,
      ],
      answers: [
        [
          'shabnam',
          '9d 21:20',
          {
            full_name: 'Shabnam Ansari',
            birth_date: '1991-11-02',
            birth_place: 'Bhopal',
            question: 'Is this a good year to move house?',
          },
        ],
        [
          'rohit',
          '1h',
          {
            full_name: 'Rohit Shinde',
            birth_date: '1990-05-17',
            birth_time: '14:05',
            birth_place: 'Nashik',
            question: 'Should I take the job in Pune?',
          },
        ],
      ],
    },
  ],
  promptly: [
    {
      owner: ['group', 'group promptly builders'],
      title: 'About your work',
      fields: [must('work', 'text', 'What do you do?'), maybe('hours', 'number', 'Hours a week')],
      answers: [['divya', '1d 18:05', { work: 'Accounts at a textile exporter', hours: 4 }]],
    },
  ],
  chalk: [
    {
      owner: ['group', 'group chalk table'],
      title: 'Tell us about yourself',
      fields: [
        must('aim', 'long_text', 'What are you working towards?'),
        maybe('hours', 'number', 'Hours a week'),
      ],
    },
  ],
};

/**
 * Built from owner and person alone, so a person can have one demo answer per owner; a second
 * would get the same id.
 */
export const demoAnswerId = (owner: string, who: CastName) => demoId(`answer ${owner} ${who}`);

/**
 * A handle without an entry has no forms. For 'riverside', the race plan answer of neha is dated
 * '20h', so it is unopened, and the form's sold text gives it a report as forItem; arjun's '12d
 * 08:00' does not end in 'h' and counts as opened. Fields and values are passed on without a copy,
 * so code that changes a form has to put new ones in their place rather than edit these.
 */
export const demoForms = (handle: string): StoredForm[] =>
  (TOLD[handle] ?? []).map(
    ({ owner: [ownerType, owner], title, sold, when = 'before_pay', fields, answers = [] }) => ({
      id: demoId(`form ${owner}`),
      ownerType,
      ownerId: demoId(owner),
      title,
      when,
      fields,
      answers: answers.map(([who, at, values]) => ({
        id: demoAnswerId(owner, who),
        personId: personId(who),
        opened: !at.endsWith('h'),
        updatedAt: moment(at),
        forItem: sold ? { kind: 'report', title: sold, at: moment(at) } : null,
        fields,
        values,
      })),
    }),
  );
