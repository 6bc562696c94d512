/*
 * Keeps AI flags and preferences per person through keptFor, and lets people change the
 * preferences.
 */
import type { MyAi } from '@/contract/ai';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import type { Person } from '../world/Person';

export const aiOf = keptFor((_person: Person): MyAi => ({
  flags: { enabled: true, paused: false, features: { writers: true, translate: true, clips: true } },
  prefs: { translate: true },
}));

on('GET /v1/me/ai', ({ me }) => aiOf(me));

on('PUT /v1/me/ai/prefs', ({ me, body }) => {
  const ai = aiOf(me);
  // Settings the body leaves out stay as they were.
  ai.prefs = { ...ai.prefs, ...body };
  return ai;
});
