import type { FileAnswer } from './call';
import type { SocialAccount } from './creator';

export type SocialFormat = 'reel' | 'post' | 'carousel';
/** "ask": the creator decides each time; "all" and "hashtag" go out by themselves unless they are skipped. */
export type SocialPick = 'ask' | 'all' | 'hashtag';

export interface SocialRuleFields {
  groupIds: string[];
  format: SocialFormat;
  pick: SocialPick;
  /** Without its sign; null unless the rule goes by it. */
  hashtag: string | null;
}

/** Which posts of a community's groups are posted to a linked account. */
export interface SocialRuleInfo extends SocialRuleFields {
  id: string;
  communityId: string;
  account: Pick<SocialAccount, 'id' | 'handle' | 'provider'>;
  enabled: boolean;
  /** How many of its posts wait in the queue. */
  waiting: number;
}

export type SocialQueueStatus = 'waiting' | 'posted' | 'skipped';

export interface SocialQueueItem {
  id: string;
  ruleId: string;
  status: SocialQueueStatus;
  decidedAt: string | null;
  /** Null for posts that wait for a decision. */
  goesOutAt: string | null;
  account: SocialRuleInfo['account'];
  format: SocialFormat;
  groupName: string;
  text: string;
  /** A brand paid for it: out there it carries the network's own label, or the words "Paid partnership". */
  paidPartnership: boolean;
  /** The first picture of the post. */
  assetId: string | null;
  /** Those that go out with it, as a carousel. */
  furtherIds: string[];
  publishedAt: string;
}

export interface SocialQueueList {
  items: SocialQueueItem[];
  counts: Record<SocialQueueStatus, number>;
}

export interface SocialEndpoints {
  '/v1/me/social-accounts': {
    get: { answer: SocialAccount[] };
    /** Where the person signs in to the network, and comes back from. */
    post: { body: { provider: string; returnUrl: string }; answer: { url: string } };
  };
  '/v1/me/social-accounts/{accountId}': { delete: { answer: { ok: true } } };
  '/link-account/{ticket}': { get: { answer: FileAnswer }; post: { answer: FileAnswer } };
  '/v1/communities/{communityId}/social/rules': {
    get: { answer: { rules: SocialRuleInfo[] } };
    post: { body: SocialRuleFields & { socialAccountId: string }; answer: SocialRuleInfo };
  };
  '/v1/communities/{communityId}/social/rules/{ruleId}': {
    patch: { body: Partial<SocialRuleFields> & { enabled?: boolean }; answer: SocialRuleInfo };
  };
  '/v1/communities/{communityId}/social/queue': {
    get: { query: { status: SocialQueueStatus }; answer: SocialQueueList };
  };
  '/v1/communities/{communityId}/social/queue/{itemId}/post': { post: { answer: SocialQueueItem } };
  '/v1/communities/{communityId}/social/queue/{itemId}/skip': { post: { answer: SocialQueueItem } };
}
