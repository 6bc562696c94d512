import { render, screen } from '@testing-library/react-native';

import type { Event } from '@/contract/event';

import { EventFactsMore } from './EventFactsMore';

/**
 * The outer spaces check that the description is trimmed.
 */
const clay = { id: 'clay', description: ' Clay, firing and lunch ' };
const visit = { id: 'visit', description: 'A chair to watch from' };

test.each([
  ['the only ticket', { tiers: [clay] }, 'Clay, firing and lunch'],
  ['my ticket', { tiers: [clay, visit], myTicket: { tierId: 'visit' } }, 'A chair to watch from'],
  ['one of several to choose from', { tiers: [clay, visit] }, null],
])('what %s includes is told on the page: %j', async (_, own, told) => {
  const event = { needs: ['An apron'], ...own } as unknown as Event;
  await render(<EventFactsMore event={event} now={0} />);
  const rows = ['An apron', clay.description.trim(), visit.description].filter((text) =>
    screen.queryByText(text),
  );
  // The apron is expected in each case, so a missing description cannot pass merely because
  // nothing was drawn.
  expect(rows).toEqual(told ? ['An apron', told] : ['An apron']);
});
