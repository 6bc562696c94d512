import { render } from '@testing-library/react-native';
import { runInThisContext } from 'node:vm';

import type { Event } from '@/contract/event';

import { EventRow } from './EventRow';

test('abroad, the tile of an event shows the day that its words name', async () => {
  // Jest keeps an environment of its own, which the clock does not read.
  const inZone = (zone: string) => void runInThisContext(`process.env.TZ = '${zone}'`);
  const event = { title: 'Stretch', startsAt: '2099-06-09T01:00:00.000Z', fromPricePaise: 0 } as Event;
  const row = (kind: Event['kind']) =>
    render(<EventRow event={{ ...event, kind, location: 'Pune' }} index={0} onOpen={jest.fn()} />);
  const shows = async (kind: Event['kind'], words: RegExp, day: string) => {
    const { getByText } = await row(kind);
    for (const text of [words, day]) expect(getByText(text, { includeHiddenElements: true })).toBeTruthy();
  };
  inZone('America/Toronto');
  await shows('online', /^Mon 8 Jun, 9 pm/, '8');
  await shows('meetup', /^Pune · 9 Jun/, '9');
  inZone('Asia/Kolkata');
});
