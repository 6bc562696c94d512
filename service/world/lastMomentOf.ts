import type { AlertPayload } from '@/contract/alertPosts';
import type { StoredMessage } from './StoredMessage';

/** When a job, a deal or a market note is over. */
export function lastMomentOf({ payload, expiresAt }: StoredMessage) {
  const { jobAlert, deal }: AlertPayload = payload ?? {};
  const own = jobAlert?.deadline ? `${jobAlert.deadline}T23:59:59+05:30` : deal?.endsAt;
  return expiresAt ?? own ?? undefined;
}
