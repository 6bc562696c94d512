import { asWritten } from '../frame/words';
import { notificationsOf, notify } from '../people/notifications';
import { groupMember, isStaff, personBy } from '../world/access';
import { shownName } from '../world/names';
import { previewOf } from '../world/previewOf';
import { isSeenBy } from '../world/seenMessage';
import type { StoredMessage } from '../world/StoredMessage';
import type { Place } from './messageView';

const mayHear = ({ community, group }: Place, personId: string) => {
  const member = groupMember(group, personId);
  return (
    (member || isStaff(community, personId)) &&
    !(member?.mutedUntil && member.mutedUntil > new Date().toISOString())
  );
};

/**
 * Tells the writers of a post, and of the comment that is replied to, of this one. A lively talk rings once: until
 * they have looked, they are not told again of the same post.
 */
export function tellAnswered(place: Place, comment: StoredMessage) {
  const { world, community, group } = place;
  const writerOf = (id: string | null) => group.messages.find((each) => each.id === id)?.authorId;
  const [asked, poster] = [comment.replyToId, comment.parentId].map(writerOf);
  const page = `/community/${community.id}/groups/${group.id}/post/${comment.parentId}`;
  for (const personId of new Set([asked, poster])) {
    if (!personId || personId === comment.authorId || !mayHear(place, personId)) continue;
    const person = personBy(world, personId);
    const isTold = notificationsOf(world)
      .get(personId)
      ?.some(({ readAt, link }) => !readAt && link?.startsWith(page));
    if (isTold || !isSeenBy(place, comment, person)) continue;
    const who = shownName(world, community, group, comment.authorId, person);
    notify(world, personId, {
      type: personId === asked ? 'comment.reply' : 'comment.new',
      title:
        personId === asked
          ? { en: `${community.name} · ${who} replied to you`, hi: `${community.name} · ${who} का जवाब आया` }
          : {
              en: `${community.name} · ${who} commented on your post`,
              hi: `${community.name} · आपकी पोस्ट पर ${who} का कमेंट आया`,
            },
      body: asWritten(previewOf(comment)),
      communityId: community.id,
      link: `${page}?comment=${comment.id}`,
    });
  }
}
