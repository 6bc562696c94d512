import type { HubStepItem } from '../../kit/actions/stepsOf';

/** A line of a day plan as a step: under the day that it names, else under its place in the plan. */
export function dayLine(line: string, place: number, dayN: (day: number) => string): HubStepItem {
  const [, day, rest] = /^day\s*(\d+)\s*[:·—–-](.+)$/is.exec(line.trim()) ?? [];
  return { title: dayN(day ? Number(day) : place), sub: (rest ?? line).trim() };
}
