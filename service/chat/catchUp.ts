import { mustNotPause } from '../creators/aiText';
import { reportsOf } from '../desk/storedReports';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { groupMember, myGroup } from '../world/access';
import { shownName } from '../world/names';
import { publishedPosts } from '../world/posts';
import { previewOf } from '../world/previewOf';
import type { GroupMember } from '../world/StoredGroup';

/** The app marks a chat read when it opens, and asks what was missed at the same moment. */
const MOMENT_MS = 10_000;

const lastReadOf = keptFor((_member: GroupMember) => ({ from: '', at: 0 }));

/** Keeps where a member stood before they opened the chat. */
export function noteRead(member: GroupMember) {
  const last = lastReadOf(member);
  if (Date.now() - last.at > MOMENT_MS) last.from = member.readUpTo;
  last.at = Date.now();
}

/**
 * Who said what since the last visit: the posts with the most to say, in their order. What was reported is repeated to
 * nobody: it may be somebody's number, or the words of a member in despair, which the team leaves in the chat.
 */
on('POST /v1/communities/{communityId}/groups/{groupId}/catch-up', ({ world, me, path }) => {
  const { community, group } = myGroup(world, me, path);
  mustNotPause(me);
  const member = groupMember(group, me.id);
  const last = member && lastReadOf(member);
  const readUpTo = last && Date.now() - last.at < MOMENT_MS ? last.from : (member?.readUpTo ?? '');
  const missed = publishedPosts(group).filter(
    ({ publishedAt, authorId, hiddenFor }) =>
      publishedAt! > readUpTo && authorId !== me.id && !hiddenFor.includes(me.id),
  );
  const reported = new Set(reportsOf(world).list.map(({ targetId }) => targetId));
  const shown = missed.filter(({ id }) => !reported.has(id));
  const said = [...new Map(shown.map((post) => [previewOf(post), post])).values()];
  const lines = said
    .toSorted((a, b) => (b.body?.length ?? 0) - (a.body?.length ?? 0))
    .slice(0, 3)
    .toSorted((a, b) => a.publishedAt!.localeCompare(b.publishedAt!))
    .map((post) => `${shownName(world, community, group, post, me)}: ${previewOf(post)}`);
  return { count: missed.length, summary: lines.join('\n') };
});
