import { hubPair } from '../../frame/hubBody';
import { CallChannel } from './CallCard';
import { TripChannel } from './TripCard';

export const bodies = { call: hubPair(CallChannel), trip: hubPair(TripChannel) };
