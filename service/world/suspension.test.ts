/** @jest-environment node */
import '../areas';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { giveawaysOf } from '../giveaways/storedGiveaways';
import { reelsOf } from '../video/storedReels';
import { communityBy } from './access';
import { demoWorld } from './demoWorld';

test('what was planned for a pause waits for the team; what comes after it goes out, and giveaways are drawn then', () => {
  const world = demoWorld(() => undefined);
  const riverside = communityBy(world, demoId('community riverside'));
  const at = (ms: number) => new Date(Date.now() + ms).toISOString();
  // Two messages are needed, because both are turned into planned posts below.
  const group = riverside.groups.find(({ archivedAt, messages }) => !archivedAt && messages.length > 1)!;
  const posts = group.messages.slice(0, 2);
  const reels = reelsOf(riverside).slice(0, 2);
  const giveaway = giveawaysOf(riverside).find(({ status }) => status === 'open')!;
  const plan = (one: number, scheduledAt: string) => {
    Object.assign(posts[one]!, { authorId: riverside.creatorId, publishedAt: null, scheduledAt });
    Object.assign(reels[one]!, { status: 'scheduled', scheduledAt });
  };
  // The first post and reel fall due during the pause, the second ones only after it.
  plan(0, at(-120_000));
  plan(1, at(120_000));
  giveaway.endsAt = at(-120_000);
  riverside.communityStatus = 'suspended';
  runTasks(world);
  expect(giveaway.status).toBe('open');
  riverside.communityStatus = 'active';
  // Brings the second plan forward to now, or the next run would still find it in the future.
  plan(1, at(0));
  runTasks(world);
  expect(posts.map(({ publishedAt }) => publishedAt !== null)).toEqual([false, true]);
  // The missed reel goes back to a draft, while the giveaway, whose end also fell in the pause, is
  // still drawn.
  expect([...reels, giveaway].map(({ status }) => status)).toEqual(['draft', 'published', 'drawn']);
});
