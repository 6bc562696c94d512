import { everySecond } from '../frame/everySecond';
import { keptFor } from '../frame/keptFor';
import { later } from '../frame/indiaDays';
import { takesNoMoney } from '../money/stillPayable';
import type { StoredCommunity } from './StoredCommunity';
import type { World } from './World';

/** Gives a day that was still to come the time back that has passed. */
type Moved = <Time extends string | null | undefined>(time: Time) => Time | string;

/** Each area moves its paid days and its days to pay. */
export const waitingDates: ((world: World, community: StoredCommunity, moved: Moved) => void)[] = [];

/** Until when its days have been moved on, while nobody can pay. */
const stoodStill = keptFor((_community: StoredCommunity): { until: number | null } => ({ until: null }));

/** While nobody can pay in a community, no day counts there. Whatever looks at a day comes after this. */
everySecond((world) => {
  const now = Date.now();
  for (const community of world.communities) {
    const stood = stoodStill(community);
    const { until } = stood;
    if (until !== null)
      for (const move of waitingDates)
        move(world, community, (time) =>
          time && Date.parse(time) > until ? later(time, now - until) : time,
        );
    stood.until = takesNoMoney(world, community) ? now : null;
  }
}, 'first');
