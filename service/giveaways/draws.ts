import type { NewMessage } from '@/contract/groupMessage';
import { createHash } from 'node:crypto';

import { storeMessage } from '../chat/sendMessage';
import { everySecond } from '../frame/everySecond';
import { nextId } from '../frame/ids';
import { hasCome } from '../frame/indiaDays';
import type { Words } from '../frame/words';
import { isLeaving } from '../signIn/enter';
import { isStaff, personBy } from '../world/access';
import type { StoredCommunity } from '../world/StoredCommunity';
import { openCommunities } from '../world/suspension';
import type { World } from '../world/World';
import { drawnAfter, entriesOf } from './giveaways';
import { everyGroupOf, giveawaysOf, type StoredGiveaway } from './storedGiveaways';
import { tellOfGiveaway } from './tellOfGiveaway';

/** Each entry is one ticket; whoever has won takes the other tickets out. The seed proves the draw. */
export function drawWinners(entries: ReadonlyMap<string, { entries: number }>, count: number, seed: string) {
  let tickets = [...entries].flatMap(([id, entry]) => Array.from({ length: entry.entries }, () => id));
  const winners: string[] = [];
  while (winners.length < count && tickets.length) {
    const dice = createHash('sha256').update(`${seed} ${winners.length}`).digest().readUIntBE(0, 6);
    const winner = tickets[dice % tickets.length]!;
    winners.push(winner);
    tickets = tickets.filter((id) => id !== winner);
  }
  return winners;
}

function draw(world: World, community: StoredCommunity, giveaway: StoredGiveaway) {
  const group = community.groups.find(({ id }) => id === giveaway.groupId);
  const { id, title, winnersCount } = giveaway;
  const present = entriesOf(world, community, giveaway);
  // Somebody may have entered before they joined the team, or before they began to delete their account.
  const canWin = ([who]: [string, unknown]) => !isStaff(community, who) && !isLeaving(personBy(world, who));
  const drawSeed = nextId();
  const winnerIds = drawWinners(new Map([...present].filter(canWin)), winnersCount, drawSeed);
  // The result names those who had a chance.
  const entries = new Map([...giveaway.entries].filter(([who]) => present.has(who)));
  Object.assign(giveaway, {
    status: 'drawn',
    drawSeed,
    drawnAt: new Date().toISOString(),
    winnerIds,
    entries,
  });

  const creator = personBy(world, community.creatorId);
  if (group && !group.archivedAt && winnerIds.length) {
    // Its card names them to those who may know: these words stay when names are hidden later.
    const winners = winnerIds.length === 1 ? 'one of you' : `${winnerIds.length} of you`;
    const body = `${title} — winners: ${winners}. Drawn fairly by the app.`;
    const payload = { giveawayId: id };
    const post: NewMessage = {
      kind: 'text',
      body,
      payload,
      attachments: [],
      // Whoever took part hears of it below.
      silent: true,
      commentsEnabled: true,
    };
    storeMessage({ world, community, group }, creator, post, null);
  }
  const tell = (who: string, body: Words) => tellOfGiveaway(world, community, giveaway, who, body);
  for (const who of present.keys()) tell(who, winnerIds.includes(who) ? 'You won!' : 'The winners are drawn');
  tell(creator.id, winnerIds.length ? 'The winners are drawn' : 'Nobody entered, so nobody won');
}

/** The team may have moved its post to another group: there people enter from then on. */
function postOf({ groups }: StoredCommunity, giveaway: StoredGiveaway) {
  for (const group of groups) {
    const post = group.messages.find(({ id }) => id === giveaway.messageId);
    if (!post) continue;
    if (group.id !== giveaway.groupId) {
      const before = groups.find(({ id }) => id === giveaway.groupId);
      if (before?.settings.hiddenIdentities) giveaway.keepsAlias = true;
      Object.assign(giveaway, { groupId: group.id, movedFrom: everyGroupOf(giveaway) });
    }
    return post;
  }
  return undefined;
}

/** One whose post comes back after the end is not opened again. */
function followPost(world: World, community: StoredCommunity, giveaway: StoredGiveaway) {
  const post = postOf(community, giveaway);
  // The prize is the creator's promise: whoever is off the team can't call it off with the post that they made.
  if (post && !isStaff(community, post.authorId)) post.authorId = community.creatorId;
  const isOn = post !== undefined || giveaway.messageId === null;
  if (isOn === (giveaway.status === 'open')) return;
  if (isOn && Date.parse(giveaway.endsAt) <= Date.now()) return;
  const present = entriesOf(world, community, { ...giveaway, status: 'open' });
  giveaway.status = isOn ? 'open' : 'cancelled';
  for (const who of [...present.keys(), community.creatorId])
    tellOfGiveaway(
      world,
      community,
      giveaway,
      who,
      isOn ? 'This giveaway goes on' : 'This giveaway was called off',
    );
}

everySecond((world) => {
  for (const community of openCommunities(world))
    for (const giveaway of giveawaysOf(community)) {
      if (giveaway.status === 'drawn') continue;
      followPost(world, community, giveaway);
      if (giveaway.status === 'open' && hasCome(drawnAfter(giveaway))) draw(world, community, giveaway);
    }
});
