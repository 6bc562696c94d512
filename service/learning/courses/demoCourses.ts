/*
 * Turns short descriptions of courses, grouped by community handle, into full StoredCourse objects
 * for the demo world. demoCourses looks up the handle and passes its entries to courseOf, which
 * has lessonOf build the lessons and bodyOf fill in what a lesson's kind needs. Ids come from
 * demoId, fed with texts made of handle, key and titles, so renaming a key or title changes the
 * text behind the id. Progress is laid over the finished lessons, which is why the modules are
 * built before the students.
 */
import type { DripRule, LessonKind } from '@/contract/courses';
import { demoId } from '../../frame/ids';
import { moment } from '../../world/clock';
import { film, paper, voiceNote } from '../../world/demoFiles';
import { type CastName, personId } from '../../world/people';
import { pictureKey } from '../../world/pictures';
import type { StoredCourse, StoredLesson } from './StoredCourse';

/**
 * A field of StoredCourse given here, such as status or expiresAfterDays, replaces the default in
 * courseOf. Modules, students and price are cut from the base type because they are told in a
 * shorter shape and converted there.
 */
interface Told extends Partial<Omit<StoredCourse, 'modules' | 'students' | 'price'>> {
  key: string;
  title: string;
  /**
   * Whole rupees, turned into paise later. 0 makes the course free: its price is null and its
   * students get the source 'enrol' instead of 'purchase'.
   */
  rupees: number;
  /**
   * The higher price in rupees that becomes mrpPaise. It has no effect when rupees is 0.
   */
  was?: number;
  cover?: string;
  /** A lesson is a video unless its title begins with another kind, as in "quiz: …". The first one is a preview. */
  modules: [title: string, lessons: string[], opensAfterDays?: number][];
  /**
   * lessonsDone counts straight through the modules, not within one. In 'five-weeks' the first
   * four weeks hold 4 + 4 + 3 + 3 lessons, so 14 means everything up to the end of week 4.
   */
  students?: [who: CastName, since: string, lessonsDone: number, stars?: number][];
}

/**
 * Keys must differ within one community, since a course's id is made from handle and key alone.
 */
const TOLD: Record<string, Told[]> = {
  riverside: [
    {
      key: 'five-weeks',
      title: 'Couch to 5K in five weeks',
      description: 'Three short runs a week, from the sofa to your first five kilometres.',
      rupees: 499,
      was: 700,
      cover: 'river-sunrise',
      outcomes: ['Run 5 km without a stop', 'Find a pace at which you can talk', 'Know good pain from bad'],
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
          ['Resting is training', 'slides: The route by the river', 'Your first 5K', 'text: What comes next'],
          28,
        ],
      ],
      students: [
        ['arjun', '20d 10:00', 3],
        ['neha', '21d 10:00', 14, 5],
        ['dev', '22d 10:00', 9, 4],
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
      students: [['imran', '9d 19:15', 2]],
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
        ['arjun', '8d 07:00', 4],
        ['shabnam', '30d 07:00', 7, 5],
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
      rupees: 0,
      modules: [['Small rounds', ['Forty laps']]],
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
      students: [['divya', '40d 21:00', 3, 5]],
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
  ],
};

/**
 * Video is not listed because lessonOf falls back to it. A new kind has to be added here, or its
 * prefix stays in the title and the lesson becomes a video.
 */
const KINDS: LessonKind[] = ['audio', 'pdf', 'slides', 'text', 'assignment', 'quiz'];

/**
 * Gives only the fields that differ by kind. lessonOf spreads them over its null defaults, so a
 * text lesson keeps a null assetId and a pdf a null duration.
 */
function bodyOf(kind: LessonKind, title: string): Partial<StoredLesson> {
  if (kind === 'pdf' || kind === 'slides') return { assetId: paper(`${title}.pdf`).assetId };
  if (kind === 'video' || kind === 'audio') {
    const { assetId, durationSeconds } = kind === 'video' ? film('morning-run') : voiceNote(42);
    return { assetId, durationSeconds };
  }
  if (kind !== 'quiz')
    return { content: { markdown: `**${title}**\n\nBegin small, and do it again tomorrow.` } };
  const prompt = 'A little every day beats a lot once a week.';
  const explanation = 'What you repeat is what stays.';
  return {
    content: {
      questions: [{ kind: 'truefalse', prompt, options: ['True', 'False'], correct: 0, explanation }],
    },
  };
}

function lessonOf(course: string, told: string, isPreview: boolean): StoredLesson {
  // The colon and the space are both part of the match: 'pdf: Thirty problems' is a pdf titled
  // 'Thirty problems', while 'Bridges' matches nothing and is a video.
  const kind = KINDS.find((each) => told.startsWith(`${each}: `)) ?? 'video';
  const title = told.replace(`${kind}: `, '');
  // Made from course and title without the module, so titles must differ throughout a course:
  // progress is kept in a Map by this id, and equal ids would fall together.
  const id = demoId(`lesson ${course} ${title}`);
  return {
    id,
    title,
    kind,
    isPreview,
    draft: false,
    drip: null,
    assetId: null,
    durationSeconds: null,
    ...bodyOf(kind, title),
  };
}

/**
 * Both undefined and 0 give null, which means no drip rule at all.
 */
const afterDays = (days?: number): DripRule | null => (days ? { rule: 'after_days', days } : null);

/**
 * Key, rupees, was, cover and students are taken out by name so that the rest can be spread into
 * the stored course without carrying these short forms along.
 */
function courseOf(handle: string, { key, rupees, was, cover, students = [], ...told }: Told): StoredCourse {
  const name = `${handle} ${key}`;
  // Only the first lesson of the first module is a preview. The optional third entry becomes the
  // module's drip: 'Week 5: The day' has 28, the weeks before it have null.
  const modules = told.modules.map(([title, lessons, days], place) => ({
    id: demoId(`module ${name} ${title}`),
    title,
    drip: afterDays(days),
    plannedLessons: null,
    lessons: lessons.map((lesson, at) => lessonOf(name, lesson, place === 0 && at === 0)),
  }));
  // Takes the first lessons of the course in reading order, across module borders. A count above
  // the number of lessons just yields all of them.
  const progressOf = (done: number, completedAt: string) =>
    modules
      .flatMap(({ lessons }) => lessons)
      .slice(0, done)
      .map(({ id, durationSeconds }) => {
        // Pdf, slides, text, assignment and quiz lessons have no duration, so they count as
        // completed with 0 seconds watched.
        const seconds = durationSeconds ?? 0;
        return [id, { completedAt, lastPositionSeconds: seconds, secondsWatched: seconds }] as const;
      });
  // The order matters: defaults first, then what was told, then the converted modules, which must
  // come after the spread because told still holds them in their short form. A price of 499 with a
  // former 700 becomes 49900 and 70000 paise; without a former price mrpPaise is absent, not null.
  return {
    id: demoId(`course ${name}`),
    productId: demoId(`course ${name}`),
    status: 'published',
    description: null,
    details: null,
    coverAssetId: cover ? pictureKey(`scenes/${cover}`) : null,
    price: rupees
      ? { pricePaise: rupees * 100, ...(was && { mrpPaise: was * 100 }), billingRoute: 'psp' }
      : null,
    includedInPlans: [],
    outcomes: [],
    drip: null,
    deviceLimit: 2,
    watermark: false,
    allowPdfDownload: true,
    certificateEnabled: true,
    passMark: 70,
    languages: ['en'],
    expiresAfterDays: null,
    accessEndsAt: null,
    plannedLessons: null,
    endNote: null,
    weeklyRelease: false,
    liveCall: null,
    ...told,
    modules,
    students: new Map(
      students.map(([who, since, done, stars = null]) => [
        personId(who),
        {
          source: rupees ? 'purchase' : 'enrol',
          enrolledAt: moment(since),
          endedAt: null,
          stars,
          progress: new Map(progressOf(done, moment('2d 07:30'))),
        },
      ]),
    ),
  };
}

/**
 * A handle without an entry gives an empty list.
 */
export const demoCourses = (handle: string) => (TOLD[handle] ?? []).map((told) => courseOf(handle, told));
