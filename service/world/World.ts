import type { RealtimeChannel, RealtimeEvent } from '@/contract/realtimeEvent';
import type { Person } from './Person';
import type { Session } from './Session';
import type { StoredCommunity } from './StoredCommunity';

/** All that the service knows. Areas keep their own things beside it, see `keptFor`. */
export interface World {
  startedAt: number;
  people: Person[];
  communities: StoredCommunity[];
  sessions: Map<string, Session>;
  /** Tells everyone who listens to a channel, but for these people. Some may read more than the others. */
  publish: (
    channel: RealtimeChannel,
    event: RealtimeEvent,
    notTo?: readonly string[],
    more?: (personId: string) => RealtimeEvent | null,
  ) => void;
}
