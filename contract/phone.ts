/*
 * Types how an account gets a first phone number or changes it, each confirmed by a code. The
 * first hands a challenge id on to its confirm; a change sends the code alone.
 */
import type { Account } from './account';
import type { OtpChallenge } from './signIn';

/** A new phone number that waits for its code. */
export interface PendingPhoneChange {
  phone: string;
  startedAt: string;
}

interface PendingAnswer {
  /**
   * Null while no change waits.
   */
  pending: PendingPhoneChange | null;
}

export interface PhoneEndpoints {
  /** For accounts without a number. */
  '/v1/me/phone': { post: { body: { phone: string }; answer: OtpChallenge } };
  '/v1/me/phone/confirm': { post: { body: { challengeId: string; code: string }; answer: Account } };
  '/v1/me/phone-change': { get: { answer: PendingAnswer } };
  '/v1/me/phone-change/start': {
    /**
     * Can carry a password or Google ID token, which adding a first number cannot.
     */
    post: { body: { phone: string; password?: string; googleIdToken?: string }; answer: PendingAnswer };
  };
  '/v1/me/phone-change/confirm': { post: { body: { code: string }; answer: Account } };
  '/v1/me/phone-change/resend': { post: { answer: PendingAnswer } };
  '/v1/me/phone-change/decline': { post: { answer: PendingAnswer } };
}
