const SAME_ANSWER_MS = 5000;
const JUST_MADE_MS = 600_000;

const joinedAt = new Map<string, number>();
const actedAt = new Map<string, number>();

/** Invites that go on in a page of their own, not in a window over the last one. */
export const onOwnPage = new Set<string>();

export const noteJoined = (code: string) => void joinedAt.set(code, Date.now());
export const hasJoined = (code: string) => joinedAt.has(code);

/** Whether this invite has let the person in a moment ago. Says so once. */
export function takeJustMade(code: string) {
  const at = joinedAt.get(code);
  joinedAt.delete(code);
  return at !== undefined && Date.now() - at < JUST_MADE_MS;
}

/** The page and the window may both hear an answer: the first one acts on it. */
export function mayAct(code: string) {
  const now = Date.now();
  if (now - (actedAt.get(code) ?? -Infinity) < SAME_ANSWER_MS) return false;
  actedAt.set(code, now);
  return true;
}
