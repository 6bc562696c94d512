/*
 * Checks the texts and the number of bar segments of a challenge day.
 */
import { render, screen } from '@testing-library/react-native';

import { ChallengeDayBody } from './ChallengeDayBody';

// Day 12 of 10 is capped at 10, a title that only repeats the day gives way to the general word,
// and 90 days share 60 segments.
test.each([
  [{ day: 12, days: 10, title: 'day  12' }, ['Challenge · 10 days', 'Day 10 of 10'], 10, /left/],
  [
    { day: 5, days: 90, title: 'Steps' },
    ['Steps · 90 days', 'Day 5 of 90', '85 days left'],
    60,
    /^Challenge/,
  ],
  [{ day: 0, days: 10, title: 'Steps' }, ['Challenge · 10 days', 'Steps'], 0, /left|Day/],
])('the challenge day %j', async (ch, texts, segments, absent) => {
  await render(<ChallengeDayBody ch={ch} onOpen={() => undefined} />);
  for (const text of texts) expect(screen.getByText(text)).toBeTruthy();
  expect(screen.queryByText(absent)).toBeNull();
  // Without a bar there is no such label, which counts as 0.
  expect(screen.queryByLabelText(/^Day \d+ of/)?.children.length ?? 0).toBe(segments);
});
