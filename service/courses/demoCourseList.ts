/*
 * Holds the demo courses as short, hand-written data, together with the types that describe it.
 * Courses are grouped by community handle, and demoCourses.ts turns each entry into a full
 * StoredCourse, filling in ids, defaults, prices and progress. Lessons are plain strings here,
 * whose beginning may name their kind, and demoLesson expands them. Titles and keys are therefore
 * more than wording: ids are built from them, and special and plan find their targets by them.
 */
import type { CastName } from '../world/people';
import type { StoredCourse, StoredLesson } from './StoredCourse';

/**
 * Fields taken over from StoredCourse are copied as they stand and win over the demo defaults, so
 * status: 'draft' replaces 'published'. The four left out are told in a shorter form below or,
 * like plans, worked out from a key.
 */
export interface ToldCourse extends Partial<Omit<StoredCourse, 'modules' | 'students' | 'price' | 'plans'>> {
  /**
   * Must be unique within its community, because the ids of the course, its modules and its
   * lessons are derived from the handle and this key. Changing it changes all of those ids.
   */
  key: string;
  title: string;
  /**
   * Whole rupees, stored as paise: 499 becomes 49900. With 0 the course has no price at all, and
   * its students count as enrolled instead of as buyers.
   */
  rupees: number;
  /**
   * The earlier, higher price, also in rupees, stored as mrpPaise: 700 becomes 70000. It has no
   * effect when rupees is 0, since no price is built then.
   */
  was?: number;
  /**
   * The name of a picture under scenes/, without that prefix. Left out, the course has no cover.
   */
  cover?: string;
  /** The first lesson is a preview. */
  modules: [title: string, lessons: string[], opensAfterDays?: number][];
  /** What sets a lesson apart, by its title. */
  special?: Record<string, Partial<StoredLesson>>;
  /** The key of the paid group that includes it. */
  plan?: string;
  /**
   * Each person should stand here once, as the course keeps its students by person id and a second
   * entry would replace the first.
   */
  students?: ToldStudent[];
}

/**
 * Describes one student's standing in a course. Times are strings such as '20d 10:00' that moment
 * turns into dates. The count of lessons done is cut from the list that shownLessons gives, so a
 * number beyond its end simply means all of them. In 'five-weeks' there are 19 lessons, one of
 * them a draft, and neha has done 18.
 */
export interface ToldStudent {
  who: CastName;
  /**
   * Serves both as the first day and as the day of enrolment.
   */
  since: string;
  /** How many lessons, from the first. */
  done: number;
  /**
   * The time at which every finished lesson is marked complete, and the last activity too. Left
   * out, it is '2d 07:30'; with no lesson done, no last activity is stored.
   */
  active?: string;
  /**
   * When given, it becomes the end of the student's access record, endedAt.
   */
  refunded?: string;
  stars?: number;
  /**
   * Kept only along with stars, since without them no rating is stored.
   */
  note?: string;
  /**
   * A device id is made from the person and the model, not the platform, so two devices of one
   * person need different model names.
   */
  devices?: [platform: string, model: string, seen: string][];
}

/**
 * The outer keys must equal community handles; a community with no entry gets no courses. The keys
 * of special are lesson titles without their kind, so 'text: What comes next' is found as 'What
 * comes next'. A key that fits no lesson is passed over without an error, which makes a renamed
 * lesson quietly lose its drip, draft or practice.
 */
export const TOLD_COURSES: Record<string, ToldCourse[]> = {
  riverside: [
    {
      key: 'five-weeks',
      title: 'Couch to 5K in five weeks',
      description: 'Three short runs a week, from the sofa to your first five kilometres.',
      rupees: 499,
      was: 700,
      cover: 'river-sunrise',
      outcomes: ['Run 5 km without a stop', 'Find a pace at which you can talk', 'Know good pain from bad'],
      watermark: true,
      liveCall: { day: '6', time: '07:30', url: 'https://meet.google.com/riv-erun-ers' },
      endNote: 'You ran five kilometres. Come and do it again with us on Sunday.',
      special: {
        'What comes next': { drip: { rule: 'after_days', days: 7 } },
        'A second 5K, a little faster': { draft: true },
        'Film ten seconds of your run': {
          practice: {
            instructions: 'Ask a friend to film you from the side, and send it to me in our chat.',
            replyDays: 2,
          },
        },
      },
      modules: [
        [
          'Week 1: Out of the door',
          [
            'Why we start by walking',
            'Shoes that you already own',
            'pdf: Your plan for five weeks',
            'The first twenty minutes',
          ],
        ],
        [
          'Week 2: Breath',
          [
            'The talking pace',
            'audio: A guided easy run',
            'text: What to eat before dawn',
            'quiz: Too fast or just right?',
          ],
        ],
        [
          'Week 3: Legs',
          [
            'Warming up in five minutes',
            'Short steps, quiet feet',
            'assignment: Film ten seconds of your run',
          ],
        ],
        [
          'Week 4: Head',
          ['The day you don’t want to', 'text: Running in the rain', 'Twenty minutes without a stop'],
        ],
        [
          'Week 5: The day',
          [
            'Resting is training',
            'slides: The route by the river',
            'Your first 5K',
            'text: What comes next',
            'A second 5K, a little faster',
          ],
        ],
      ],
      students: [
        {
          who: 'arjun',
          since: '20d 10:00',
          done: 3,
          devices: [
            ['android', 'Family phone', '2d 07:30'],
            ['web', 'Library computer', '9d 18:10'],
          ],
        },
        { who: 'neha', since: '21d 10:00', done: 18, stars: 5, note: 'I did not think I could. I could.' },
        { who: 'dev', since: '22d 10:00', done: 9, active: '21d 06:40', stars: 4 },
        { who: 'rohit', since: '3d 20:15', done: 0 },
      ],
    },
    {
      key: 'half-marathon',
      title: 'Your first half marathon',
      description: 'Twelve weeks to 21 km, for people who have a job and a family.',
      rupees: 1499,
      was: 1999,
      cover: 'runners-bridge',
      expiresAfterDays: 365,
      modules: [
        ['The base', ['Are you ready?', 'pdf: Twelve weeks on one page', 'The long run']],
        ['The race', ['Eating on the move', 'The last two weeks', 'quiz: Race morning'], 14],
      ],
      students: [{ who: 'imran', since: '9d 19:15', done: 2 }],
    },
    {
      key: 'strength',
      title: 'Strong knees at home',
      description: 'Fifteen minutes, no gym.',
      rupees: 0,
      cover: 'park-track',
      modules: [
        [
          'Seven mornings',
          ['Sit and stand', 'Bridges', 'Calf raises', 'Side steps', 'Lunges', 'One leg', 'All together'],
        ],
      ],
      students: [
        { who: 'arjun', since: '8d 07:00', done: 4 },
        { who: 'shabnam', since: '30d 07:00', done: 7, stars: 5 },
      ],
    },
    {
      key: 'hills',
      title: 'Hills without tears',
      rupees: 299,
      cover: 'runners-mist',
      modules: [['Up and down', ['Going up', 'Coming down', 'text: Three hills near Nashik']]],
    },
    {
      key: 'stretches',
      title: 'Ten stretches after a run',
      rupees: 0,
      modules: [
        ['Cooling down', ['Calves and shins', 'Hips and back']],
        ['A week later', ['The whole round'], 7],
      ],
    },
    {
      key: 'breathing',
      title: 'Breathing on the run',
      description: 'One film, three drills, and no more stitches.',
      rupees: 199,
      cover: 'river-bridge',
      modules: [['The film', ['In for three steps, out for two']]],
    },
    {
      key: 'winter',
      title: 'Running through the winter',
      status: 'draft',
      rupees: 349,
      modules: [['Cold mornings', ['What to wear']]],
    },
    {
      key: 'lockdown',
      title: 'Running on the terrace',
      status: 'archived',
      rupees: 199,
      modules: [['Small rounds', ['Forty laps']]],
      students: [{ who: 'arjun', since: '16d 21:10', done: 0, refunded: '15d 10:00' }],
    },
  ],
  ledger: [
    {
      key: 'first-salary',
      title: 'Your first salary',
      description: 'Where it goes, and where it should.',
      rupees: 0,
      cover: 'savings',
      modules: [['The first month', ['Reading a pay slip', 'text: Three jars', 'quiz: Needs and wants']]],
      students: [
        { who: 'divya', since: '40d 21:00', done: 3, stars: 5 },
        { who: 'arjun', since: '35d 21:00', done: 3, active: '31d 21:30' },
      ],
    },
  ],
  chalk: [
    {
      key: 'algebra',
      title: 'Algebra without fear',
      description: 'From letters to quadratic equations, one idea at a time.',
      rupees: 799,
      was: 1200,
      cover: 'blackboard',
      modules: [
        ['Letters for numbers', ['What x is for', 'Both sides of the scale', 'pdf: Thirty problems']],
        ['Squares', ['Completing the square', 'quiz: Spot the slip']],
      ],
    },
    {
      key: 'fractions',
      title: 'Fractions in thirty days',
      description: 'A month of small steps, for those who have always guessed.',
      rupees: 249,
      expiresAfterDays: 30,
      modules: [
        ['Parts of a whole', ['Cutting a roti', 'Adding unlike parts', 'text: Fractions and percent']],
      ],
      students: [{ who: 'arjun', since: '45d 20:00', done: 2, active: '18d 21:00' }],
    },
    {
      key: 'papers',
      title: 'Ten years of board papers',
      description: 'Every question that keeps coming back, solved on the board.',
      rupees: 0,
      plan: 'board',
      allowPdfDownload: false,
      modules: [['The questions that return', ['Triangles', 'pdf: The papers', 'Word problems']]],
    },
  ],
};
