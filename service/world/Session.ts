import type { RefusalCode } from '@/contract/refusals';
import type { DeviceDescription } from '@/contract/account';

/** One signed-in device. */
export interface Session {
  id: string;
  personId: string;
  device: DeviceDescription | null;
  /** How often the tokens were renewed: only the newest pair counts. */
  renewals: number;
  /** When they were last renewed; null before that. */
  renewedAt: number | null;
  /** The newest renewal whose tokens have been used: its answer arrived. */
  usedRenewal: number;
  /** Access tokens up to this renewal have expired before their time. */
  expiredRenewal: number;
  createdAt: string;
  /** When the person last proved who they are by a password, a code or Google; a device key does not count. */
  provenAt: string | null;
  seenAt: string;
  /** Why the session is over, as the code of its refusals. */
  endedBy: RefusalCode | null;
  /** Its person ended it from another device, which may be because this one was stolen. */
  putOut?: boolean;
}
