import { hubPair } from '../../frame/hubBody';
import { CallChannel } from './CallCard';

export const bodies = { call: hubPair(CallChannel) };
