import type { GroupMessage } from './groupMessage';

/** How a market note ended; the price belongs to "exited". */
export interface AlertOutcome {
  result: 'target_hit' | 'stop_hit' | 'exited';
  exitPrice?: number;
}

export interface AlertPostEndpoints {
  /** Closes an alert, or adds the outcome to a closed market note. */
  '/v1/communities/{communityId}/alerts/{messageId}/close': {
    post: { body: Partial<AlertOutcome>; answer: GroupMessage };
  };
}
