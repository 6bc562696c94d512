import type { DemoPost } from '../DemoCommunity';

/** Posts of one topic for Riverside's chat "Club stall" and its channel "Notice board". All are months old. */
export interface CardPosts {
  stall?: DemoPost[];
  board?: DemoPost[];
}
