/*
 * Turns one line of an agenda into a step with a title and, where there is one, a second text.
 */
import type { StepItem } from '@/kit/rows/StepLine';

const DAY = /^\s*day\s*\d+\s*[:·.)-]\s*/i;

const cutAtComma = (text: string) => {
  // Only the first comma cuts: "Yoga, tea, rest" gives "Yoga" and "tea, rest".
  const at = text.indexOf(', ');
  return at > 0 ? [text.slice(0, at), text.slice(at + 2)] : [text];
};

/** "Day 1: Warm-up | 10 min" is the step "Warm-up", with "10 min" under it. */
export function agendaStep(line: string): StepItem {
  const rest = line.replace(DAY, '');
  const [title = '', meta = ''] = rest.includes('|')
    ? rest.split('|').map((piece) => piece.trim())
    : cutAtComma(rest);
  return { title, state: 'next', ...(meta && { meta: meta.charAt(0).toUpperCase() + meta.slice(1) }) };
}
