/*
 * Turns a told lesson string into a full StoredLesson. demoLesson splits the kind from the title,
 * and bodyOf then supplies what that kind needs: a file, a recording with its length, quiz
 * questions or text. Titles without an entry of their own in QUESTIONS or READINGS get a general
 * question or sentence.
 */
import type { LessonKind, QuizQuestion } from '@/contract/courses';
import { demoId } from '../frame/ids';
import { film, paper, voiceNote } from '../world/demoFiles';
import type { StoredLesson } from './StoredCourse';

/**
 * 'video' is absent because it is the fallback when no prefix matches.
 */
const KINDS: LessonKind[] = ['audio', 'pdf', 'slides', 'text', 'assignment', 'quiz'];

const HABIT: QuizQuestion = {
  kind: 'truefalse',
  prompt: 'A little every day beats a lot once a week.',
  options: ['True', 'False'],
  correct: 0,
  explanation: 'What you repeat is what stays.',
};

const QUESTIONS: Record<string, QuizQuestion[]> = {
  'Too fast or just right?': [
    {
      kind: 'choice',
      prompt: 'How much should you be able to say on an easy run?',
      options: ['Nothing', 'A word at a time', 'A whole sentence'],
      correct: 2,
      explanation: 'If a sentence does not fit between two breaths, slow down.',
    },
    {
      kind: 'choice',
      prompt: 'You get a stitch in your side. What now?',
      options: ['Walk and breathe out slowly', 'Sprint until it goes'],
      correct: 0,
    },
    HABIT,
  ],
};

const READINGS: Record<string, string> = {
  'What to eat before dawn':
    'A run of under half an hour needs no breakfast. It does need **water**.\n\n## If you wake up hungry\n\n- Half a banana\n- Two dates\n- A spoon of last night’s poha\n\nLeave the tea and the paratha for afterwards: they taste better then.',
};

function bodyOf(kind: LessonKind, title: string): Partial<StoredLesson> {
  if (kind === 'pdf' || kind === 'slides') return { assetId: paper(`${title}.pdf`).assetId };
  if (kind === 'video' || kind === 'audio') {
    const { assetId, durationSeconds } = kind === 'video' ? film('long-run', 80) : voiceNote(42);
    return { assetId, durationSeconds };
  }
  // Cloned because HABIT stands in several quizzes, which would otherwise share one object.
  if (kind === 'quiz') return { content: { questions: structuredClone(QUESTIONS[title] ?? [HABIT]) } };
  // Reached by 'text' and 'assignment' alike.
  return { content: { markdown: READINGS[title] ?? 'Begin small, and **do it again tomorrow**.' } };
}

/** A lesson is a video unless its title begins with another kind, as in "quiz: …". */
export function demoLesson(course: string, told: string, isPreview: boolean): StoredLesson {
  const kind = KINDS.find((each) => told.startsWith(`${each}: `)) ?? 'video';
  // 'quiz: Race morning' gives the kind 'quiz' and the title 'Race morning'. 'Lunges' has no
  // prefix, so it stays whole and becomes a video.
  const title = told.replace(`${kind}: `, '');
  // The nulls are defaults that bodyOf overrides, so its spread has to stay last.
  return {
    id: demoId(`lesson ${course} ${title}`),
    title,
    kind,
    isPreview,
    draft: false,
    drip: null,
    assetId: null,
    durationSeconds: null,
    practice: null,
    ...bodyOf(kind, title),
  };
}
