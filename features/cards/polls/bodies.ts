import { hubPair } from '../frame/hubBody';
import { PollChannel } from './PollCard';

export const bodies = { poll: hubPair(PollChannel) };
