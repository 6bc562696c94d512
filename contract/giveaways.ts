export interface GiveawayEntryMethods {
  /** Being in the group counts. */
  join: boolean;
  share: boolean;
  referral: boolean;
  answer: { question: string; required: boolean } | null;
}

export interface GiveawayEntry {
  entries: number;
  shared: boolean;
  answer?: string;
}

export interface GiveawayWinner {
  position: number;
  alias: string;
  /** Names alike are common: only this says that I won. */
  isMe: boolean;
  entries?: number;
  /** Only the team is told; none for who has left. */
  membershipId?: string;
}

/** A prize draw in one group. */
export interface GiveawayInfo {
  id: string;
  communityId: string;
  groupId: string;
  groupName: string;
  title: string;
  prize: string | null;
  details: string | null;
  winnersCount: number;
  endsAt: string;
  entryMethods: GiveawayEntryMethods;
  sponsored: boolean;
  imageKey: string | null;
  /** It stays "open" after its end, until it is drawn. */
  status: 'open' | 'drawn' | 'cancelled';
  entrantCount: number;
  totalEntries: number;
  /** Empty until the draw. */
  winners: GiveawayWinner[];
  drawSeed: string | null;
  drawnAt: string | null;
  /** The post that carries it. */
  messageId: string | null;
  myEntry: GiveawayEntry | null;
  /** Only the team is told, and only of one giveaway at a time. */
  entrants: (GiveawayEntry & { alias: string })[];
  createdAt: string;
}

/** What may still change while it runs. */
export interface GiveawayTexts {
  title: string;
  details: string | null;
  winnersCount: number;
  endsAt: string;
  sponsored: boolean;
  prize?: string | null;
  imageKey?: string | null;
}

export interface NewGiveaway extends GiveawayTexts {
  /** Made by the form: sent twice, it is still one giveaway, in the group and with the ways to enter that were sent last. */
  id: string;
  groupId: string;
  entryMethods: GiveawayEntryMethods;
}

export interface GiveawayEndpoints {
  '/v1/communities/{communityId}/giveaways': {
    get: { answer: { giveaways: GiveawayInfo[] } };
    post: { body: NewGiveaway; answer: GiveawayInfo };
  };
  '/v1/communities/{communityId}/giveaways/{giveawayId}': {
    get: { answer: GiveawayInfo };
    patch: { body: Partial<GiveawayTexts>; answer: GiveawayInfo };
  };
  '/v1/communities/{communityId}/giveaways/{giveawayId}/enter': {
    post: { body: { answer?: string; shared: boolean }; answer: GiveawayInfo };
  };
}
