import type { DeviceDescription } from '@/contract/account';
import { sessionsOf } from '../account/devices';
import { asWritten, type Words } from '../frame/words';
import { notify } from '../people/notifications';
import type { Person } from '../world/Person';
import type { World } from '../world/World';

function nameOf({ platform, model, osVersion }: DeviceDescription): Words {
  const isBrowser = platform === 'web';
  if (!model) return isBrowser ? 'A browser' : 'A phone';
  return isBrowser && osVersion
    ? { en: `${model} on ${osVersion}`, hi: `${osVersion} पर ${model}` }
    : asWritten(model);
}

/**
 * Whoever is signed in elsewhere hears of a device that they have never used, before it is let in, and of one that they
 * had signed out: with the SIM card in it, a stolen phone comes back by a code.
 */
export function tellOfNewDevice(world: World, person: Person, device: DeviceDescription) {
  const before = [...world.sessions.values()].findLast(
    (session) => session.personId === person.id && session.device?.fingerprint === device.fingerprint,
  );
  if ((before && !before.putOut) || sessionsOf(world, person).length === 0) return;
  notify(world, person.id, {
    type: 'account.security',
    title: 'New sign-in',
    body: nameOf(device),
    communityId: null,
    link: '/devices',
  });
}
