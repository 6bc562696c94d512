/*
 * Ties the dated kinds to their bodies; the retreat alone takes a compact prop.
 */
import { compactPair } from '../../frame/compactPair';
import { hubPair } from '../../frame/hubBody';
import { CallChannel } from './CallCard';
import { Retreat, TripChannel } from './StayCards';

export const bodies = {
  call: hubPair(CallChannel),
  retreat: compactPair(Retreat),
  trip: hubPair(TripChannel),
};
