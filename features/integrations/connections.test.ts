import type { ExternalSubscriber, IntegrationApp } from '@/contract/administration';
import { integrations as words } from '@/strings/en/integrations';

import { externalSubscriberRow } from './externalSubscribers';
import { appMeta, appRows, shareRows } from './integrationRows';

// Dates of this year are told without it.
beforeAll(() => void jest.useFakeTimers({ now: Date.parse('2026-12-24T09:00:00Z') }));
afterAll(() => void jest.useRealTimers());

const app = (kind: string, more: Partial<IntegrationApp> = {}): IntegrationApp => ({
  kind,
  status: 'connected',
  lastError: null,
  lastSyncAt: null,
  makesLinks: false,
  sheetUrl: null,
  ...more,
});
const zoom = app('zoom', { makesLinks: true });

test.each([
  ['a video app beside the one that makes the links', app('google_meet'), words.otherMakesLinks('Zoom')],
  ['the calendar', app('google_calendar'), words.apps.google_calendar!.line],
  ['one that is signed out', app('google_sheets', { status: 'error' }), words.signedOut],
  [
    'a sheet whose last update failed',
    app('google_sheets', { lastError: 'sync_failed', lastSyncAt: '2026-12-20T09:00:00Z' }),
    words.sheetFailed,
  ],
  ['one that was never connected', app('google_meet', { status: 'none' }), words.notConnected],
])('%s says how it stands', (_, asked, text) => expect(appMeta(asked, [zoom, asked], words)).toBe(text));

test('apps that the platform does not know come later, and switches stand for what apps may have', () => {
  const shares = [
    { app: 'calendar_invites', on: true, available: true },
    { app: 'google_sheets', on: false, available: false },
    { app: 'shiprocket', on: true, available: true },
  ];
  expect(appRows([zoom], [], words).map(({ key, type }) => `${key} ${type}`)).toEqual([
    'google_calendar soon',
    'zoom app',
    'google_meet soon',
    'shiprocket shiprocket',
    'google_sheets soon',
    'calendar_invites always',
  ]);
  expect(shareRows(shares).map(({ key }) => key)).toEqual(['calendar_invites']);
});

const now = Date.parse('2026-12-24T09:00:00Z');
const person = (more: Partial<ExternalSubscriber>): ExternalSubscriber => ({
  id: 's',
  name: ' divya',
  phone: '+919900012001',
  externalPlanId: 'plan',
  status: 'active',
  membershipId: 'm',
  lastEventAt: '2026-11-03T09:00:00Z',
  currentPeriodEnd: null,
  endsAt: null,
  ...more,
});

test.each([
  [{}, 'D', 'Yearly · since 3 Nov', 'tag-green'],
  [{ name: null, membershipId: null }, '?', 'Yearly · nobody has joined with their number yet', 'tag-gold'],
  [{ status: 'cancelled', endsAt: '2026-12-30T09:00:00Z' }, 'D', 'Yearly · ends on 30 Dec', 'tag'],
  [{ status: 'expired' }, 'D', 'Yearly · ended on 3 Nov', 'tag'],
])('who pays elsewhere: %j', (more, letters, meta, k) =>
  expect(externalSubscriberRow(person(more), 0, { plan: 'Yearly', now, words })).toMatchObject({
    lead: { letters },
    meta,
    ends: [{ k }],
  }),
);
