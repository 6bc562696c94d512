/*
 * Lets guests with a confirmed ticket put questions to the hosts of an event until a set number of
 * hours before it starts. The team reads all of them, anyone else just their own, and whoever
 * manages products can delete one. The three routes share one list for each event, so a deleted
 * question is gone from the next read and its text from the notices.
 */
import type { EventQuestion } from '@/contract/eventWrites';
import { nextId } from '../frame/ids';
import { keep, keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { asWritten } from '../frame/words';
import { hasCome, later } from '../frame/indiaDays';
import { personIn } from '../world/personIn';
import { text } from '../frame/checks';
import { notify } from '../people/notifications';
import { isStaff, mayManage, whoMay } from '../world/access';
import type { Person } from '../world/Person';
import type { StoredCommunity } from '../world/StoredCommunity';
import type { World } from '../world/World';
import { eventBy, guestSide } from './events';
import type { StoredEvent } from './StoredEvent';

type StoredQuestion = Omit<EventQuestion, 'name' | 'mine'> & { personId: string };

export const questionsOf = keptFor((_event: StoredEvent): StoredQuestion[] => []);

function questionView(
  world: World,
  community: StoredCommunity,
  reader: Person,
  { personId, ...own }: StoredQuestion,
) {
  const { name, alias } = personIn(world, community, personId);
  // `personId` is split off above, so readers get a name and `mine` but not the id. Without a name
  // the alias stands in.
  return { ...own, name: name ?? alias, mine: personId === reader.id };
}

on('GET /v1/communities/{communityId}/events/{eventId}/questions', ({ world, me, path }) => {
  const community = guestSide(world, me, path);
  const all = questionsOf(eventBy(community, path.eventId, me));
  const seen = isStaff(community, me.id) ? all : all.filter(({ personId }) => personId === me.id);
  return { questions: seen.map((question) => questionView(world, community, me, question)) };
});

on('POST /v1/communities/{communityId}/events/{eventId}/questions', ({ world, me, path, body }) => {
  const community = guestSide(world, me, path);
  const event = eventBy(community, path.eventId, me);
  const hours = event.questionsCloseHours ?? null;
  const isIn = event.tickets.some(({ personId, status }) => personId === me.id && status === 'confirmed');
  // With 2 hours and a start at 18:00, questions close at 16:00. With 0 they stay open until the
  // start, and null means that none are taken.
  if (!isIn || hours === null || hasCome(later(event.startsAt, -hours * 3_600_000)))
    refuse(409, 'event.questions_closed', 'Questions are closed');
  if (!text(500, 1)(body?.text)) refuse(422, 'validation.failed', 'Write your question first');
  const asked = {
    id: nextId(),
    personId: me.id,
    text: body.text.trim(),
    createdAt: new Date().toISOString(),
  };
  const question = questionView(world, community, me, keep(questionsOf(event), asked));
  for (const who of whoMay(community, 'products.manage'))
    if (who !== me.id)
      notify(world, who, {
        type: 'event.question',
        title: {
          en: `${question.name} asks about ${event.title}`,
          hi: `${question.name} का सवाल: ${event.title}`,
        },
        // Looked up when needed instead of stored. `includes` compares the object itself, so this
        // must be the same `asked` that went into the list.
        body: () => (questionsOf(event).includes(asked) ? asWritten(asked.text) : null),
        by: question.name,
        about: `event.question ${event.id}`,
        link: `/community/${community.id}/events/manage/${event.id}/edit`,
        communityId: community.id,
      });
  return question;
});

on('DELETE /v1/communities/{communityId}/events/{eventId}/questions/{questionId}', ({ world, me, path }) => {
  const community = mayManage(world, me, path.communityId, 'products.manage');
  const all = questionsOf(eventBy(community, path.eventId, me));
  const at = all.findIndex(({ id }) => id === path.questionId);
  // An unknown id gives -1, which `splice` would take as the last question. Skipping it lets a
  // repeated delete get the same answer and change nothing.
  if (at >= 0) all.splice(at, 1);
  return { id: path.questionId };
});
