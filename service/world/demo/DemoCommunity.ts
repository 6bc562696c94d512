import type { Group, GroupPrice, GroupSettingsRecord } from '@/contract/group';
import type { MessageAttachment, MessageKind } from '@/contract/groupMessage';
import type { HueKey } from '@/contract/hue';
import type { NicheKey } from '@/contract/niche';
import type { StaffPermission, StaffRole } from '@/contract/staff';
import type { CastName } from '../people';
import type { StoredCommunity } from '../StoredCommunity';

/** How the demo world is written down: what is left out gets a sensible value. */
export interface DemoCommunity {
  handle: string;
  name: string;
  niche: NicheKey;
  theme: HueKey;
  description: string;
  rules?: string;
  languages?: string[];
  links?: StoredCommunity['links'];
  entry?: StoredCommunity['entry'];
  suspended?: boolean;
  /** Its days are counted from today. */
  quietHours?: { start: string; end: string };
  exam?: { name: string; focus: string; inDays: number; plannedDays: number };
  creator: CastName;
  members: CastName[];
  /** Who may not write, and until when. */
  muted?: Partial<Record<CastName, string>>;
  /** How many quiet people joined. */
  quiet: number;
  team?: { who: CastName; role: StaffRole; permissions: StaffPermission[]; since: string }[];
  since: string;
  groups: DemoGroup[];
}

export interface DemoGroup extends Partial<
  Pick<Group, 'description' | 'joinQuestion' | 'memberCap' | 'joinMode' | 'mastermind'>
> {
  /** Unique in its community; later areas find the group by it. */
  key: string;
  name: string;
  type: Group['type'];
  settings?: Partial<GroupSettingsRecord>;
  price?: GroupPrice;
  /** See `StoredGroup`. */
  waitingPricePaise?: number;
  /** Who is in: everyone of the community when left out. */
  members?: CastName[];
  quiet?: number;
  pending?: CastName[];
  /** What the member has not read yet. */
  unread?: number;
  /** The same for those who were away for longer. */
  missed?: Partial<Record<CastName, number>>;
  archived?: string;
  /** When it was opened: with its community when left out. */
  since?: string;
  /** A function for a long list: it is written when someone first looks. */
  posts: DemoPost[] | (() => DemoPost[]);
}

export interface DemoPost {
  /** Its id is then ``demoId(`post ${key}`)``, wherever it stands. */
  key?: string;
  by: CastName;
  /** See `moment`. */
  at: string;
  text?: string;
  kind?: MessageKind;
  payload?: Record<string, unknown>;
  pictures?: string[];
  attachments?: MessageAttachment[];
  poll?: {
    question: string;
    options: string[];
    votes: number[];
    multiple?: boolean;
    anonymous?: boolean;
    correctOption?: number;
  };
  love?: number;
  namaste?: number;
  pinned?: boolean;
  /** The text that this one answers begins so. */
  answers?: string;
  /** The same by its place in the list. */
  answersAt?: number;
  /** Seconds of a voice note. */
  voice?: number;
  /** A film under `assets/films`. */
  film?: string;
  /** The name of a PDF. */
  file?: string;
  /** The title of the topic that this post starts, or of the one that it belongs to. */
  topic?: string;
  under?: string;
  edited?: boolean;
  /** `to`: the place of the comment that this one answers. */
  comments?: { by: CastName; at: string; text: string; love?: number; to?: number }[];
  scheduled?: string;
  held?: string;
}
