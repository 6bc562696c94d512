/** What a pasted or scanned text may stand for. */
export type JoinInput = { code: string } | { handle: string; orCode?: string };

const INVITE = /\/(?:j|join)\/([a-z0-9-]{4,40})\b/i;
const WORD = /^[a-z0-9-]{4,40}$/i;
const HANDLE = /^@?([a-z0-9_.]{3,30})$/i;
const PROFILE = /^(?:https?:\/\/)?[^/]+\/@?([a-z0-9_.]{3,30})\/?$/i;

/** Finds the invite or the handle in what people copy: a code, a name, a link, or a whole message. */
export function parseJoinInput(text: string): JoinInput | null {
  const input = text.trim();
  const invite = INVITE.exec(input)?.[1];
  if (invite) return { code: invite.toLowerCase() };
  if (WORD.test(input)) {
    const word = input.toLowerCase();
    return word.includes('-') || word.length > 30 ? { code: word } : { handle: word, orCode: word };
  }
  const handle = (HANDLE.exec(input) ?? PROFILE.exec(input))?.[1];
  return handle ? { handle: handle.toLowerCase() } : null;
}
