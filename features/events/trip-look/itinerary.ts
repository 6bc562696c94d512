const DAY_OPENING = /^\s*(?:day\s*)?(\d+(?:\s*[-–]\s*\d+)?)\s*[·:.)]\s*/i;
const CLOCK = /^\s*\d+[:.]\d/;

/** Cut at the first colon or long dash that has words before it and a space behind it. */
export function titleAndMeta(text: string) {
  const cut = /\s*[:—]\s+/.exec(text);
  return cut && cut.index > 0
    ? { title: text.slice(0, cut.index), meta: text.slice(cut.index + cut[0].length) }
    : { title: text, meta: '' };
}

/** "10:30 start" and "5.5 km" begin with a number, but not with that of a day. */
const openingOf = (line: string) => (CLOCK.test(line) ? null : DAY_OPENING.exec(line));

/** An entry without its own "Day 2:". */
export const itineraryDay = (line: string) => line.slice(openingOf(line)?.[0].length ?? 0);

export const readDayLine = (line: string, at: number) => ({
  label: openingOf(line)?.[1]?.replace(/\s*-\s*/, '–') ?? String(at + 1),
  ...titleAndMeta(itineraryDay(line)),
});
