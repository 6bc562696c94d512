import { keptFor } from '../frame/keptFor';
import { personId } from '../world/people';
import type { Person } from '../world/Person';

/** Under which number a creator pays GST on what they sell; null for those who need none. */
export const gstinOf = keptFor((person: Person): { gstin: string | null } => ({
  gstin: person.id === personId('meera') ? '27AAPFU0939F1ZV' : null,
}));

export const paysGst = (creator: Person) => gstinOf(creator).gstin !== null;
