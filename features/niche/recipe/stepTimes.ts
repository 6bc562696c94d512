import type { RecipeStep } from '@/contract/structuredPosts';

import { leadingAmount } from './parseIngredient';

const NUMBER = String.raw`(?:\d+\s+)?\d+/\d+|(?:\d+\s*)?[⅛⅙¼⅓½⅔¾]|\d+(?:\.\d+)?`;
const DURATION_PATTERN = new RegExp(
  String.raw`(?<!\d)(${NUMBER})\s*(?:(?:hours?|hrs?|h)\b(?:(?:\s+and)?\s+(\d+)\s*(?:minutes?|mins?|m)\b)?|(minutes?|mins?|m|seconds?|secs?|s)\b)`,
  'i',
);
const SECONDS: Record<string, number> = { h: 3600, m: 60 };

/** The seconds of the first duration that a step names, from five seconds to a day. "1 hour 30 minutes" is one. */
export function timerFromStep(text: string) {
  const [, number = '', minutes = 0, word = 'h'] = DURATION_PATTERN.exec(text) ?? [];
  const amount = leadingAmount(number.split(/\s+/))?.qty ?? 0;
  const first = amount * (SECONDS[word.charAt(0).toLowerCase()] ?? 1);
  const seconds = Math.round(first + Number(minutes) * 60);
  return seconds >= 5 && seconds <= 86_400 ? seconds : undefined;
}

/** A step less the duration that it ends in. A range, "10-12 minutes", says more than its timer and stays. */
export function stepWithoutTimer(text: string) {
  const found = DURATION_PATTERN.exec(text);
  if (!found?.index || found.index + found[0].length !== text.trimEnd().length) return text;
  const before = text.slice(0, found.index).trimEnd();
  if (/[\d⅛⅙¼⅓½⅔¾]\s*(?:[-–—]|to|or)$/i.test(before)) return text;
  return before.replace(/(?:\bfor|,)$/i, '').trimEnd() || text;
}

export function stepInput(text: string): RecipeStep {
  const timerSeconds = timerFromStep(text);
  return { text, ...(timerSeconds && { timerSeconds }) };
}

const two = (count: number) => String(count).padStart(2, '0');

/** "09:59", and from an hour on "1:02:05". */
export function clock(seconds: number) {
  const whole = Math.max(0, Math.round(seconds));
  const hours = Math.floor(whole / 3600);
  return `${hours ? `${hours}:` : ''}${two(Math.floor(whole / 60) % 60)}:${two(whole % 60)}`;
}
