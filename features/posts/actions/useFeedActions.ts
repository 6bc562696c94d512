/*
 * Gives feedActions the query client from context and leaves its key at the group's feed.
 */
import { useQueryClient } from '@tanstack/react-query';

import { feedActions } from './feedActions';

export const useFeedActions = (communityId: string, groupId: string, onFailed?: (error: Error) => void) =>
  feedActions(useQueryClient(), communityId, groupId, onFailed);
