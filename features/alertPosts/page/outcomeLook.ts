import type { AlertOutcome } from '@/contract/alertPosts';

/** Only a target that was reached is good news. */
export const outcomeLook = ({ result }: AlertOutcome) =>
  result === 'target_hit'
    ? ({ kitIcon: 'check', tone: 'mint' } as const)
    : ({ kitIcon: 'info', tone: 'meta' } as const);
