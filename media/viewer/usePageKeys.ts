export interface PageKeys {
  before: () => void;
  after: () => void;
}

/** Phones have no arrow keys. */
export const usePageKeys = (_keys: PageKeys) => undefined;
