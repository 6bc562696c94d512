import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { deletionOf } from '../signIn/enter';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { exported } from './exported';
import { standsInTheWay } from './standsInTheWay';

const GRACE_MS = 30 * 86_400_000;

const blockersOf = (world: World, me: Person) => standsInTheWay.flatMap((find) => find(world, me));

on('GET /v1/me/deletion-blockers', ({ world, me }) => ({ blockers: blockersOf(world, me) }));

on('GET /v1/me/export', ({ world, me }) =>
  Object.fromEntries(Object.entries(exported).map(([area, of]) => [area, of(world, me)])),
);

on('DELETE /v1/me', ({ world, me }) => {
  if (blockersOf(world, me).length > 0)
    refuse(409, 'account.deletion_blocked', 'Something has to be finished first');
  const purgeAfter = new Date(Date.now() + GRACE_MS).toISOString();
  deletionOf(me).purgeAfter = purgeAfter;
  for (const session of world.sessions.values())
    if (session.personId === me.id) session.endedBy = 'auth.session_revoked';
  return { purgeAfter };
});
