/** @jest-environment node */
import '../areas';
import { runTasks } from '../frame/everySecond';
import { demoId } from '../frame/ids';
import { giveawaysOf } from '../giveaways/storedGiveaways';
import { reelsOf } from '../video/storedReels';
import { communityBy } from './access';
import { demoWorld } from './demoWorld';

test('what goes out by itself waits while its community is suspended', () => {
  const world = demoWorld(() => undefined);
  const riverside = communityBy(world, demoId('community riverside'));
  const past = new Date(Date.now() - 120_000).toISOString();
  const reel = reelsOf(riverside).find(({ status }) => status === 'published')!;
  const giveaway = giveawaysOf(riverside).find(({ status }) => status === 'open')!;
  Object.assign(reel, { status: 'scheduled', scheduledAt: past });
  giveaway.endsAt = past;
  const states = (communityStatus: 'suspended' | 'active') => {
    riverside.communityStatus = communityStatus;
    runTasks(world);
    return [reel.status, giveaway.status];
  };
  expect(states('suspended')).toEqual(['scheduled', 'open']);
  expect(states('active')).toEqual(['published', 'drawn']);
});
