/*
 * Builds the words that go out with a shared link. A headline, a line of facts and a note make the
 * body, and `arrange` sets it with link and tags in the target's order. The result is measured
 * against the target's limit and built again with less until it fits: facts go from the last one
 * back, then the title is cut. The note, link and tags are not shortened.
 */
import type { LocaleCode } from '@/contract/account';
import { type Strings, stringsFor } from '@/strings/stringsFor';

import { shareLine } from './scrubShareText';
import { shareDay } from './shareDay';
import { shareHashtags } from './shareHashtags';
import type { SharedJob, ShareTextInput } from './ShareTextInput';
import { SHARE_TEXT_MAX, type ShareTextTarget } from './ShareTextTarget';
import { withoutScheme } from './withShareLink';

export interface ShareText {
  text: string;
  /** The part that must stay within `SHARE_TEXT_MAX`. */
  counted: string;
}

type Texts = Strings['shareTextNL'];

/**
 * Both joiners drop empty parts, so a missing fact or tag leaves no blank line behind.
 */
const lines = (...parts: (string | null | undefined)[]) => parts.filter(Boolean).join('\n');
const blocks = (...parts: string[]) => parts.filter(Boolean).join('\n\n');

function jobFacts({ location, lastDate, walkInTill }: SharedJob, texts: Texts, locale?: LocaleCode) {
  const last = shareDay(lastDate, locale);
  const walkIn = shareDay(walkInTill, locale);
  // Days that cannot be read are null here and are filtered out by `shareText`.
  return [location, last && texts.lastDate(last), walkIn && texts.walkInTill(walkIn)];
}

function noteOf({ niche, sebi }: ShareTextInput, texts: Texts) {
  // Only this niche carries the note, and a `sebi` given with another one is not shown.
  if (niche !== 'trading_finance') return null;
  return [texts.educationOnly, sebi && texts.sebi(sebi)].filter(Boolean).join(' ');
}

/** The body, the link and the tags in the order that each app reads best. */
function arrange(
  body: string,
  input: ShareTextInput,
  target: ShareTextTarget,
  tags: string,
  texts: Texts,
): ShareText {
  const { url, call, community, creator } = input;
  const whole = (text: string) => ({ text, counted: text });
  switch (target) {
    case 'linkedin': {
      const name = shareLine(community);
      return whole(blocks(body, lines(name && texts.from(name, shareLine(creator) || null), url), tags));
    }
    case 'x':
      // The link is in the text but not in the count, so a long address costs the title nothing.
      return { text: blocks(lines(body, url), tags), counted: blocks(body, tags) };
    case 'instagram':
      return whole(blocks(body, `${texts.link} ${withoutScheme(url)}`, lines(tags, texts.sharedFrom)));
    default:
      // Tags are not used here. A call such as "Apply" gets its colon here, and a blank one gives
      // way to the usual words.
      return whole(blocks(body, lines(call?.trim() ? `${call.trim()}:` : texts.seeIt, url)));
  }
}

/** The words that go with a shared link. What does not fit gives way: first the facts, then the title's end. */
export function shareText(
  kind: string,
  input: ShareTextInput,
  target: ShareTextTarget,
  locale?: LocaleCode,
): ShareText | null {
  // A target without a limit of its own has no text.
  if (!Object.hasOwn(SHARE_TEXT_MAX, target)) return null;
  const texts = stringsFor(locale).shareTextNL;
  const { job } = input;
  // `map` and `filter` make a new list, so taking facts away below leaves the caller's input as it
  // was.
  const facts = (job ? jobFacts(job, texts, locale) : (input.facts ?? [])).map(shareLine).filter(Boolean);
  const note = noteOf(input, texts);
  const tags = shareHashtags(kind, input, target).join(' ');
  const written = (title: string) =>
    arrange(lines(title, facts.join(' · '), note), input, target, tags, texts);
  // Spreading counts whole characters, so an emoji made of two code units counts as one and is not
  // cut in half below.
  const excess = (title: string) => [...written(title).counted].length - SHARE_TEXT_MAX[target];

  const title = shareLine(job?.company ? texts.jobTitle(job.role, job.company) : (job?.role ?? input.title));
  // `written` reads `facts` anew on each call, so each `pop` shows in the next measurement.
  while (facts.length && excess(title) > 0) facts.pop();
  const over = excess(title);
  if (over <= 0) return written(title);
  const letters = [...title];
  // One letter more than the excess goes, to make room for the "…": 279 letters with 57 too many
  // keep 221. The title can shrink to the mark alone, but not below.
  return written(
    `${letters
      .slice(0, Math.max(0, letters.length - over - 1))
      .join('')
      .trimEnd()}…`,
  );
}
