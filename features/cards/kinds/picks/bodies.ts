/*
 * Maps pick to its hubPair body; PickChannel itself switches to the deal.
 */
import { hubPair } from '../../frame/hubBody';
import { PickChannel } from './PickCard';

export const bodies = { pick: hubPair(PickChannel) };
