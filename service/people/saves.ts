/*
 * Keeps a person's bookmarks and shows them page by page. Only kind, id and time are stored;
 * title, place and price are looked up afresh through savedThings whenever the list is read. The
 * same finders decide whether something can be saved at all. The list must stay newest first,
 * because paging goes by savedAt.
 */
import type { SavedItem, SaveKind } from '@/contract/saves';
import { checkOneOf, checkText } from '../frame/checkField';
import { demoId } from '../frame/ids';
import { keptFor } from '../frame/keptFor';
import { on } from '../frame/on';
import { refuse } from '../frame/Refusal';
import { mayRead, personBy } from '../world/access';
import { shownName } from '../world/names';
import type { Person } from '../world/Person';
import { moment } from '../world/clock';
import { personId } from '../world/people';
import { previewOf } from '../world/previewOf';
import { isSeenBy } from '../world/seenMessage';
import { jobTitleOf } from '../world/textsOn';
import type { World } from '../world/World';

type Saved = Pick<SavedItem, 'kind' | 'id' | 'savedAt'>;
/**
 * Undefined means that this person cannot have the thing now: GET leaves it out, and POST refuses
 * it.
 */
type Find = (world: World, me: Person, id: string) => Omit<SavedItem, keyof Saved> | undefined;

/** How the things of each kind are found again; an area adds its own. */
export const savedThings: Partial<Record<SaveKind, Find>> = {
  message(world, me, id) {
    for (const community of world.communities)
      for (const group of community.groups) {
        // Groups that the person may not read give false here, so their messages are not even
        // searched.
        const post = mayRead(community, group, me.id) && group.messages.find((each) => each.id === id);
        if (!post || !isSeenBy({ community, group }, post, me)) continue;
        return {
          title: jobTitleOf(post) ?? previewOf(post),
          where: `${group.name} · ${community.name}`,
          communityId: community.id,
          groupId: group.id,
          creatorName: shownName(world, community, group, post, me),
          // As in the chat, where members have no photo.
          creatorAvatarKey:
            post.authorId === community.creatorId ? personBy(world, post.authorId).avatarKey : null,
          pricePaise: null,
        };
      }
    return undefined;
  },
};

const KINDS: SaveKind[] = ['message', 'reel', 'product', 'consult'];

const demoSaves: Record<string, Saved[]> = {
  [personId('sunita')]: [
    { kind: 'reel', id: demoId('reel riverside warm-up'), savedAt: moment('2h') },
    { kind: 'product', id: demoId('market product riverside torch'), savedAt: moment('3d 18:00') },
    { kind: 'product', id: demoId('market product riverside t-shirt'), savedAt: moment('12d 09:00') },
  ],
};

/** Newest first. */
export const savesOf = keptFor(({ id }: Person): { items: Saved[] } => ({
  items: structuredClone(demoSaves[id] ?? []),
}));

export const hasSaved = (me: Person, kind: SaveKind, id: string) =>
  savesOf(me).items.some((item) => item.kind === kind && item.id === id);

/**
 * An item stays if either its kind or its id differs, so the same id under another kind is kept.
 */
const without = (items: Saved[], { kind, id }: { kind: string; id: string }) =>
  items.filter((item) => item.kind !== kind || item.id !== id);

on('GET /v1/me/saves', ({ world, me, query }) => {
  // Things that are not found are left out before the page is cut, so pages stay full. They remain
  // stored, and show again once they are found.
  const items = savesOf(me).items.flatMap((saved) => {
    const thing = savedThings[saved.kind]?.(world, me, saved.id);
    return thing ? [{ ...saved, ...thing }] : [];
  });
  // The page begins at the first item older than `before`; if there is none, it is empty. With
  // three items and a limit of 2, the first page ends at the second item and gives its time as
  // nextBefore. The next page holds the third, which is the last of all, so nextBefore is null.
  const start = query.before ? items.findIndex(({ savedAt }) => savedAt < query.before!) : 0;
  const page = start < 0 ? [] : items.slice(start, start + (Number(query.limit) || 30));
  return {
    items: page,
    nextBefore: page.length && page.at(-1) !== items.at(-1) ? page.at(-1)!.savedAt : null,
  };
});

on('POST /v1/me/saves', ({ world, me, body }) => {
  const [kind, id] = [checkOneOf(body, 'kind', KINDS), checkText(body, 'id')];
  if (savedThings[kind] && !savedThings[kind](world, me, id))
    refuse(404, 'saves.not_found', 'This is no longer there');
  const saves = savesOf(me);
  // Saving again moves the item to the front with a new time instead of adding a second one.
  saves.items = [{ kind, id, savedAt: new Date().toISOString() }, ...without(saves.items, { kind, id })];
  return { saved: true };
});

on('DELETE /v1/me/saves/{kind}/{id}', ({ me, path }) => {
  const saves = savesOf(me);
  saves.items = without(saves.items, path);
  return { saved: false };
});
