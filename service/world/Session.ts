import type { DeviceDescription } from '@/contract/account';

/** One signed-in device. */
export interface Session {
  id: string;
  personId: string;
  device: DeviceDescription | null;
  /** How often the tokens were renewed: only the newest pair counts. */
  renewals: number;
  /** Access tokens up to this renewal have expired before their time. */
  expiredRenewal: number;
  createdAt: string;
  seenAt: string;
  /** Why the session is over, as the code of its refusals. */
  endedBy: string | null;
}
