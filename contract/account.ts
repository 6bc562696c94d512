export type LocaleCode = 'en' | 'hi';

/** The signed-in person. */
export interface Account {
  id: string;
  phone: string | null;
  email: string | null;
  displayName: string;
  locale: LocaleCode;
  avatarKey: string | null;
  coverKey: string | null;
  bio: string | null;
  profileCity: string | null;
  cityPublic: boolean;
  hasPassword: boolean;
  google?: { email: string } | null;
}

export interface Tokens {
  accessToken: string;
  refreshToken: string;
}

export interface SignInResult extends Tokens {
  account: Account;
  isNewAccount: boolean;
  deletionCancelled: boolean;
}

/** The installation that signs in. */
export interface DeviceDescription {
  platform: string;
  fingerprint: string;
  appVersion?: string;
  osVersion?: string;
  model?: string;
}

export interface AccountEndpoints {
  '/v1/auth/login': {
    post: { body: { phone: string; password: string; device?: DeviceDescription }; answer: SignInResult };
  };
  '/v1/auth/refresh': { post: { body: { refreshToken: string }; answer: Tokens } };
  '/v1/auth/logout': { post: { body: { everywhere: boolean; keepCurrent: boolean }; answer: { ok: true } } };
  '/v1/me': {
    /** Plans the deletion and signs out everywhere. Signing in before its day takes it back. */
    delete: { answer: { purgeAfter: string } };
    get: { answer: Account };
    patch: {
      body: Partial<
        Pick<
          Account,
          'displayName' | 'locale' | 'email' | 'avatarKey' | 'coverKey' | 'bio' | 'profileCity' | 'cityPublic'
        >
      >;
      answer: Account;
    };
  };
}
