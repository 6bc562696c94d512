import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { isOver, startSession } from '../frame/signedIn';
import { removeKeysOf } from '../signIn/storedKeys';
import type { Session } from '../world/Session';
import { moment } from '../world/clock';
import { personId } from '../world/people';
import type { Person } from '../world/Person';
import type { World } from '../world/World';

/** Where people of the demo world are signed in besides the device in hand. */
const demoDevices: Record<string, [platform: string, model: string, os: string, seen: string][]> = {
  [personId('meera')]: [
    ['android', 'Redmi Note 13', 'Android 14', '2h'],
    ['web', 'Chrome', 'Windows', '3d 10:00'],
  ],
  [personId('arjun')]: [['android', 'Galaxy M14', 'Android 13', '1d 21:00']],
};

const hasBegun = keptFor((_person: Person) => ({ yes: false }));

export function sessionsOf(world: World, me: Person) {
  const begun = hasBegun(me);
  if (!begun.yes) {
    begun.yes = true;
    for (const [platform, model, osVersion, seen] of demoDevices[me.id] ?? []) {
      const device = { platform, model, osVersion, fingerprint: `${platform}-${model}` };
      startSession(world, me, { device, createdAt: moment(seen), seenAt: moment(seen) });
    }
  }
  return [...world.sessions.values()].filter((session) => session.personId === me.id && !isOver(session));
}

const putOut = (session: Session) =>
  Object.assign(session, { endedBy: 'auth.session_revoked', putOut: true });

/** Signs a person out everywhere but on the device in hand. */
export function endOtherSessions(world: World, me: Person, { id, device }: Session) {
  for (const session of sessionsOf(world, me)) if (session.id !== id) putOut(session);
  removeKeysOf(world, me.id, (fingerprint) => fingerprint !== device?.fingerprint);
}

/** The device in hand first, then the one seen last. */
on('GET /v1/me/devices', ({ world, me, session }) => ({
  devices: sessionsOf(world, me)
    .map(({ id, device, seenAt }) => ({
      id,
      platform: device?.platform ?? 'web',
      model: device?.model ?? null,
      osVersion: device?.osVersion ?? null,
      seenAt,
      current: id === session.id,
    }))
    .toSorted((a, b) => Number(b.current) - Number(a.current) || (a.seenAt < b.seenAt ? 1 : -1)),
}));

on('DELETE /v1/me/devices/{id}', ({ world, me, session: { device: inHand }, path }) => {
  const session = sessionsOf(world, me).find(({ id }) => id === path.id);
  if (!session) return refuse(404, 'device.not_found', 'This device is signed out already');
  putOut(session);
  const gone = session.device?.fingerprint;
  // Whose finger the phone knows would be back in at once. The device in hand may be in the list twice.
  if (gone !== inHand?.fingerprint) removeKeysOf(world, me.id, (fingerprint) => fingerprint === gone);
  return { ok: true };
});
