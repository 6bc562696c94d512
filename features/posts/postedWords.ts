import { shortDate } from '@/core/format/shortDate';
import { postedWords as wordsSince } from '@/core/format/postedWords';
import type { Strings } from '@/strings/Strings';

/** When a post went out, in the words of the app. */
export const postedWords = (iso: string, { postLines }: Strings, now?: number) =>
  wordsSince(iso, postLines.posted, shortDate, now);
