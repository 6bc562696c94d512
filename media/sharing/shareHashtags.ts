/*
 * Picks the hashtags for a shared thing: the kind's main words, then its city, then its niche, cut
 * to what the target allows. Filler words come in only when that leaves fewer than the target's
 * least number.
 */
import { FILLER_TAGS, KIND_TAGS, NICHE_TAGS, PRODUCT_TAG } from './hashtagWords';
import { shareLine } from './scrubShareText';
import type { ShareTextInput } from './ShareTextInput';
import { HASHTAG_COUNTS, type ShareTextTarget } from './ShareTextTarget';

const NOWHERE = /^(remote|online|anywhere|wfh|work from home|hybrid|pan india|india)$/i;

type Place = Pick<ShareTextInput, 'city' | 'job' | 'niche'>;

function cityWord({ city, job }: Place): string[] {
  const place = shareLine(job?.location)
    .split(/[,·|/(]/)[0]!
    .trim();
  // A given city wins over the job's location. "Navi Mumbai (Hybrid)" is cut at the bracket and
  // becomes "navimumbai".
  const word = (city || (NOWHERE.test(place) ? '' : place)).toLowerCase().replace(/[\s._'’-]/g, '');
  // A name in another script gives no tag.
  return /^[a-z\d]{2,30}$/.test(word) ? [word] : [];
}

/** What was said already, and the product's name, are not said again. */
const without = (words: readonly string[], said: readonly string[] = []) =>
  [...new Set(words)].filter((word) => word !== PRODUCT_TAG && !said.includes(word));

/** The words that say most come first; the product's own closes the list. */
export function shareHashtags(kind: string, input: Place, target: ShareTextTarget): string[] {
  const [least, most] = HASHTAG_COUNTS[target] ?? [0, 0];
  if (!most) return [];
  // `hasOwn` keeps a kind such as "toString" from finding an inherited member.
  const { main = [], more = [] } = (Object.hasOwn(KIND_TAGS, kind) && KIND_TAGS[kind]) || {};
  const city = kind === 'job' || kind === 'event' ? cityWord(input) : [];
  const first = without([...main, ...city, ...((input.niche && NICHE_TAGS[input.niche]) || [])]);
  // One place is held back for the product's tag.
  const chosen = first.slice(0, most - 1);
  const missing = Math.max(0, least - 1 - chosen.length);
  const fill = without([...more, ...FILLER_TAGS], first).slice(0, missing);
  return [...chosen, ...fill, PRODUCT_TAG].map((word) => `#${word}`);
}
