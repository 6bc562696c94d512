/*
 * Maps each kind of goods card to its body; just the activity kit reads the `compact` flag itself.
 */
import { compactPair } from '../../frame/compactPair';
import { hubPair } from '../../frame/hubBody';
import { ActivityKit } from './ActivityKitCard';
import { FoodProductChannel } from './FoodProductCard';
import { TrackerChannel } from './TrackerCard';

export const bodies = {
  activityKit: compactPair(ActivityKit),
  foodProduct: hubPair(FoodProductChannel),
  tracker: hubPair(TrackerChannel),
};
