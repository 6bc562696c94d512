/*
 * Answers the what's-on routes with empty lists, and reads and changes a person's city and topics.
 */
import type { WhatsOnPrefs } from '@/contract/whatsOn';
import { keptFor } from './frame/keptFor';
import { on } from './frame/on';
import type { Person } from './world/Person';

const prefsOf = keptFor(({ profileCity }: Person): WhatsOnPrefs => ({ city: profileCity, topics: [] }));

on('GET /v1/whats-on', ({ me }) => ({ groups: [], total: 0, nextCursor: null, ...prefsOf(me) }));

on('GET /v1/whats-on/coming-up', () => ({ items: [], total: 0, basis: 'topics' }));

on('GET /v1/me/whats-on-prefs', ({ me }) => prefsOf(me));

// Replaces both fields: one left out of the body becomes null or empty.
on('PUT /v1/me/whats-on-prefs', ({ me, body: { city, topics } }) =>
  Object.assign(prefsOf(me), { city: city ?? null, topics: topics ?? [] }),
);
