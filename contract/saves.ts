/** Something put aside to find again. */
export interface SavedItem {
  kind: string;
  id: string;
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
