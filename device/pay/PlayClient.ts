/** "billing-choice" is Play's program in which the app draws the choice itself. */
export type PlayConnectionMode = 'store' | 'user-choice' | 'billing-choice';

export type PlayProductType = 'in-app' | 'subs';

export interface PlayProduct {
  sku: string;
  displayPrice: string;
  offerTokens: string[];
}

export interface PlayRequest {
  sku: string;
  type: PlayProductType;
  accountId?: string;
  /** Play keeps it with the purchase: our id of the product or order. */
  profileId?: string;
  offerToken?: string;
}

export interface PlayPurchase {
  sku: string;
  token: string | null;
  state: 'purchased' | 'pending' | 'unknown';
  acknowledged?: boolean | null;
  accountId?: string | null;
  profileId?: string | null;
  /** Play takes the money back after three days unless this is done. */
  finish: (consumable: boolean) => Promise<unknown>;
}

export interface PlayListeners {
  onPurchase: (purchase: PlayPurchase) => void;
  onError: (error: unknown) => void;
  /** The buyer picked the app's own payment on Play's screen. */
  onOwnPayment?: (externalTransactionToken: string) => void;
}

/** What the app needs of Google Play's billing. */
export interface PlayClient {
  start: (mode: PlayConnectionMode) => Promise<boolean>;
  end: () => Promise<unknown>;
  storefront: () => Promise<string>;
  products: (skus: string[], type: PlayProductType) => Promise<PlayProduct[]>;
  /** How it ends is told to the listeners. */
  launch: (request: PlayRequest) => Promise<unknown>;
  /** Gives the way to stop listening. */
  listen: (listeners: PlayListeners) => () => void;
  owned: () => Promise<PlayPurchase[]>;
  choiceProgram: () => Promise<{ available: boolean; drawnByApp: boolean }>;
  createChoiceToken: () => Promise<string>;
  showChoiceInformation: (token: string) => Promise<unknown>;
  choiceImage: () => Promise<string | null>;
}
