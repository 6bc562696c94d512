/*
 * Lets a test steer a running service: read or empty its log, add rules, end sessions, cut
 * sockets, start a storm, decide a verification or reset it. The control function looks up method
 * and path in CONTROLS and hands the body to the entry it finds. Entries that act on a person find
 * them, or their sessions, by phone number. Refusals are thrown, not returned.
 */
import type { RefusalCode } from '@/contract/refusals';
import type { IncomingMessage } from 'node:http';
import { googleProof } from './signIn/google';
import { Refusal } from './frame/Refusal';
import { Reply } from './frame/Reply';
import type { Rule } from './frame/Rule';
import { Storm, type StormWishes } from './frame/Storm';
import type { Service } from './Service';
import { decide } from './verification/verification';
import type { World } from './world/World';

/** Only tests and their writers read this. */
function wrong(status: number, message: string): never {
  // Returning never lets it stand behind ?? or in a conditional: personWith yields a person, not
  // "person or undefined".
  throw new Refusal(status, { message });
}

interface Wishes extends Rule, StormWishes {
  phone?: string;
  code?: RefusalCode;
  forMs?: number;
  email?: string;
  name?: string;
  /** The checks that a creator's papers do not pass. */
  failed?: string[];
}

/** What tests may ask of the service itself. Web pages cannot: these answers allow no other origin. */
const CONTROLS: Record<string, (service: Service, wishes: Wishes) => unknown> = {
  'GET /_control/requests': ({ log }) => ({ requests: log }),
  'DELETE /_control/requests': ({ log }) => void log.splice(0),
  'POST /_control/rules': ({ rules }, rule) =>
    typeof rule.path === 'string' ? void rules.push(rule) : wrong(400, 'Send JSON that names a path'),
  'DELETE /_control/rules': ({ rules }) => void rules.splice(0),
  'POST /_control/sessions/revoke': (service, { phone, code = 'auth.session_revoked' }) => {
    for (const session of sessionsOf(service, phone)) session.endedBy = code;
  },
  'POST /_control/tokens/expire': (service, { phone }) => {
    for (const session of sessionsOf(service, phone)) session.expiredRenewal = session.renewals;
  },
  'POST /_control/sockets/cut': ({ hub }, { forMs }) => hub.cut(forMs),
  'POST /_control/storm': (service, { oneIn, cutEveryMs, delayMs }) => {
    // The running storm has to end before its place is taken, since nothing else here holds it to
    // end it later.
    service.storm?.end();
    service.storm = new Storm({ oneIn, cutEveryMs, delayMs }, () => service.hub.cut(300));
  },
  'DELETE /_control/storm': (service) => {
    service.storm?.end();
    service.storm = null;
  },
  'POST /_control/google': (_service, { email = '', name = '' }) => ({
    idToken: googleProof({ email, name }),
  }),
  'POST /_control/verification': ({ world }, { phone, failed }) =>
    decide(world, personWith(world, phone), failed),
  'POST /_control/reset': (service) => service.reset(),
};

const personWith = (world: World, phone: string | undefined) =>
  world.people.find((each) => each.phone === phone) ?? wrong(404, `Nobody has the phone number ${phone}`);

function sessionsOf({ world }: Service, phone: string | undefined) {
  const person = personWith(world, phone);
  return [...world.sessions.values()].filter(({ personId }) => personId === person.id);
}

export function control(service: Service, request: IncomingMessage, body: unknown): Reply {
  // Loopback may come as IPv6, as IPv4, or as IPv4 written inside IPv6. A socket that has no
  // address gives an empty text, which does not match.
  const local = /^(::1|(::ffff:)?127\.)/.test(request.socket.remoteAddress ?? '');
  const act = CONTROLS[`${request.method} ${request.url!.split('?')[0]}`];
  if (!act || !local) return wrong(404, 'No such control');
  // Entries that only act return undefined, which is answered with ok.
  return new Reply(200, act(service, (body ?? {}) as Wishes) ?? { ok: true });
}
