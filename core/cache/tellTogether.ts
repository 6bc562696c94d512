import { notifyManager } from '@tanstack/react-query';

/** As often as anybody can follow a chat that moves by itself. */
const NEWS_EVERY_MS = 200;

let waiting: (() => void)[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;
let dueAt = Infinity;
let newsToldAt = -Infinity;
let isNews = false;
let holdsNews = false;

function tellAll() {
  const all = waiting;
  if (holdsNews) newsToldAt = performance.now();
  waiting = [];
  dueAt = Infinity;
  holdsNews = false;
  for (const tell of all) {
    try {
      tell();
    } catch (error) {
      // The others hear of it all the same.
      setTimeout(() => {
        throw error;
      });
    }
  }
}

function tellLater(tell: () => void) {
  waiting.push(tell);
  holdsNews ||= isNews;
  const now = performance.now();
  const at = isNews ? Math.max(now, newsToldAt + NEWS_EVERY_MS) : now;
  if (at >= dueAt) return;
  clearTimeout(timer);
  dueAt = at;
  timer = setTimeout(tellAll, at - now);
}

/**
 * Screens hear of everything that changed in one moment at once, and draw it once. The cache itself is up to date
 * before that.
 */
export const installTellTogether = () => notifyManager.setScheduler(tellLater);

/**
 * What comes from others, as often as they please: a screen hears of the first at once and of what follows a few
 * times a second, so that a busy chat leaves the phone time for its own person.
 */
export function asNews(apply: () => void) {
  isNews = true;
  try {
    apply();
  } finally {
    isNews = false;
  }
}
