import { requestsOf } from '../work/storedRequests';
import type { StoredRequest } from '../work/storedWork';
import { isSettled } from '../work/workSales';
import type { Person } from '../world/Person';
import type { World } from '../world/World';
import { isProof, type StoredTicket, ticketsOf } from './storedTickets';

/** What whoever asked has sent along. */
export const filesOfAsker = ({ messages, kind }: StoredTicket) =>
  messages.filter(({ authorKind }) => authorKind === kind).flatMap(({ attachments }) => attachments);

/** Photos of a problem with money stay until nobody can disagree any more, and as long as somebody makes it good by them. */
export function mayTakeBack(world: World, ticket: StoredTicket) {
  const files = filesOfAsker(ticket);
  const isNeeded = (request: StoredRequest) =>
    request.paidAt !== null &&
    !isSettled(request) &&
    request.events.some((event) => event.files.some(({ id }) => files.includes(id)));
  return files.length > 0 && !isProof(ticket) && !world.communities.flatMap(requestsOf).some(isNeeded);
}

/** A problem with made-to-order work has its photos in the request for help, and in the thread of the work. */
export function takeBackFiles(world: World, me: Person, ids: readonly string[]) {
  for (const { accountId, messages } of ticketsOf(world))
    for (const message of accountId === me.id ? messages : []) {
      const left = message.attachments.filter((id) => !ids.includes(id));
      if (left.length < message.attachments.length)
        Object.assign(message, { attachments: left, filesDeleted: true });
    }
  for (const { requesterId, events } of world.communities.flatMap(requestsOf))
    for (const event of requesterId === me.id ? events : []) {
      const left = event.files.filter(({ id }) => !ids.includes(id));
      if (left.length < event.files.length) Object.assign(event, { files: left, filesDeleted: true });
    }
}
