import type { Place } from '../chat/messageView';
import type { StoredMessage } from '../world/StoredMessage';
import { tellApplicants } from './applied';
import { tellFollowers } from './marketNotes';

/** Whoever may act on a job or a market note hears that it was taken down, or put back. */
export function tellOfRemoval(place: Place, message: StoredMessage, news: 'down' | 'back' = 'down') {
  tellApplicants(place, message, news);
  tellFollowers(place, message, news);
}
