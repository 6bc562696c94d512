const LONGEST = 140;

/** The question itself, cut where it is too long for a title. */
export const quizTitle = (question: string) =>
  question.length <= LONGEST ? question : `${question.slice(0, LONGEST - 1)}…`;
