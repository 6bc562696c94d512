/*
 * Maps the two giveaway kinds to their bodies, each with a channel form first and a chat form
 * second.
 */
import { hubPair } from '../../frame/hubBody';
import { GiveawayV8Channel, GiveawayV8Chat } from './GiveawayCard';
import { GiveawayResultChannel, GiveawayResultChat } from './GiveawayResultCard';

export const bodies = {
  giveaway: hubPair(GiveawayV8Channel, GiveawayV8Chat),
  giveawayResult: hubPair(GiveawayResultChannel, GiveawayResultChat),
};
