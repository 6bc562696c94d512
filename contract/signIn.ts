import type { Account, DeviceDescription, SignInResult } from './account';
import type { FileAnswer } from './call';

/** A code is on its way to a phone. */
export interface OtpChallenge {
  challengeId: string;
  /** Another code may be asked for after so many seconds. */
  resendSeconds: number;
}

/** The code that a phone was sent. */
export interface CodeProof {
  challengeId: string;
  code: string;
}

export type GoogleProof = { idToken: string } | { ticket: string; binding?: string };

export interface QrSignIn {
  id: string;
  /** Goes along as the header "x-qr-key" when the waiting device asks. */
  pollKey: string;
}

export interface DeviceKey {
  keyId: string;
  /** The phone it lives on; null for a phone without a name. */
  name: string | null;
  createdAt: string;
  usedAt: string | null;
}

export interface QuietHours {
  start: string;
  end: string;
  tz: string;
  /** Communities that may ring at any time. */
  off: string[];
}

export interface SignInEndpoints {
  '/v1/auth/otp/send': { post: { body: { phone: string }; answer: OtpChallenge } };
  '/v1/auth/otp/resend': { post: { body: { challengeId: string }; answer: OtpChallenge } };
  '/v1/auth/otp/verify': {
    post: { body: { challengeId: string; code: string; device: DeviceDescription }; answer: SignInResult };
  };
  '/v1/auth/google': { post: { body: GoogleProof & { device: DeviceDescription }; answer: SignInResult } };
  /** The page on which a person in a browser picks their Google account. It returns with a ticket. */
  '/v1/auth/google/start': { get: { query: { returnTo: string; challenge: string }; answer: FileAnswer } };
  '/v1/auth/qr': { post: { body: { device?: DeviceDescription }; answer: QrSignIn } };
  '/v1/auth/qr/{id}': {
    get: {
      answer: {
        status: 'waiting' | 'approved' | 'used';
        session?: Pick<SignInResult, 'accessToken' | 'refreshToken' | 'account'>;
      };
    };
  };
  '/v1/auth/qr/{id}/approve': { post: { answer: { ok: true } } };
  '/v1/auth/device-keys': {
    get: { answer: { keys: DeviceKey[] } };
    post: {
      body: { publicKey: string; kind: 'fingerprint'; device: DeviceDescription; password?: string };
      answer: { keyId: string };
    };
  };
  '/v1/auth/device-keys/challenge': {
    get: { query: { keyId: string }; answer: { challengeId: string; challenge: string } };
  };
  '/v1/auth/device-keys/sign-in': {
    post: {
      body: { keyId: string; challengeId: string; signature: string; device: DeviceDescription };
      answer: SignInResult;
    };
  };
  '/v1/me/device-keys/{keyId}': {
    delete: { query: { reason?: 'member' | 'sign_out' }; answer: { ok: true } };
  };
  /** Asks support to look again at a deletion that it has planned. */
  '/v1/account-deletion/contest': { post: { body: { contestToken: string }; answer: { ok: true } } };
  '/v1/me/password': {
    /**
     * `current` is needed unless the person has just signed in by a code or with Google. Whoever has forgotten it shows
     * with a code to the account's number that they hold its phone: nobody signs out for that.
     */
    put: { body: { password: string; current?: string; byCode?: CodeProof }; answer: Account };
  };
  '/v1/me/quiet-hours': {
    get: { answer: { quietHours: QuietHours | null } };
    put: { body: { quietHours: QuietHours | null }; answer: { quietHours: QuietHours | null } };
  };
}
