export interface AskedLine {
  /** "Riya asks:" */
  lead: string;
  question: string;
  answer: string;
}

/** Reads a post in which a question and its answer stand together. */
export function askedLine(body: string | null | undefined): AskedLine | null {
  const [, lead, question, answer] = /^([^:\n]{2,30}\basks:)\s*(\S.*)\n([\s\S]+)$/.exec(body ?? '') ?? [];
  return lead && question && answer ? { lead, question, answer } : null;
}
