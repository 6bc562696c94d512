import { useQuery } from '@tanstack/react-query';

import { myIntakeAnswerByIdQuery } from '@/core/queries/intake';

/** What a member answered. It never changes, so coming back to the app reads it no second time. */
export const useIntakeAnswer = (communityId: string, answerId: string) =>
  useQuery({
    ...myIntakeAnswerByIdQuery(communityId, answerId),
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
  });
