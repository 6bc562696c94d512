export type SaveKind = 'message' | 'reel' | 'product' | 'consult';

/** Something put aside to find again. */
export interface SavedItem {
  kind: SaveKind;
  id: string;
  title: string;
  /** Names the place it lives in. */
  where: string;
  communityId?: string;
  groupId?: string;
  /** Of a message, who wrote it; their photo only where the chat shows one. */
  creatorName?: string;
  creatorAvatarKey?: string | null;
  pricePaise: number | null;
  /** Strangers do not find it by a link. */
  membersOnly?: boolean;
  savedAt: string;
}

export interface SaveEndpoints {
  '/v1/me/saves': {
    get: {
      query: { limit?: number; before?: string };
      answer: { items: SavedItem[]; nextBefore?: string | null };
    };
    post: { body: Pick<SavedItem, 'kind' | 'id'>; answer: { saved: boolean } };
  };
  '/v1/me/saves/{kind}/{id}': { delete: { answer: { saved: boolean } } };
}
