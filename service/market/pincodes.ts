import type { PinCheck } from '@/contract/market';
import { on } from '../frame/on';
import { mySide } from '../world/access';

/** The local platform knows the codes of the cities that its people live in, by their first three digits. */
const PLACES: Partial<Record<string, [place: string, state: string]>> = {
  110: ['New Delhi', 'Delhi'],
  141: ['Ludhiana', 'Punjab'],
  226: ['Lucknow', 'Uttar Pradesh'],
  302: ['Jaipur', 'Rajasthan'],
  400: ['Mumbai', 'Maharashtra'],
  403: ['Panaji', 'Goa'],
  411: ['Pune', 'Maharashtra'],
  422: ['Nashik', 'Maharashtra'],
  462: ['Bhopal', 'Madhya Pradesh'],
  560: ['Bengaluru', 'Karnataka'],
  682: ['Kochi', 'Kerala'],
  700: ['Kolkata', 'West Bengal'],
  800: ['Patna', 'Bihar'],
};

export function checkPincode(pincode: string, typedState = ''): PinCheck {
  const found = /^\d{6}$/.test(pincode) && PLACES[pincode.slice(0, 3)];
  if (!found) return { valid: false, stateMismatch: false, place: null, states: [] };
  const [place, state] = found;
  const typed = typedState.trim().toLowerCase();
  return { valid: true, stateMismatch: !!typed && typed !== state.toLowerCase(), place, states: [state] };
}

on('GET /v1/communities/{communityId}/market/pincode/{pincode}', ({ world, me, path, query }) => {
  mySide(world, me, path.communityId);
  return checkPincode(path.pincode, query.state);
});
