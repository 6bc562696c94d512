import { useQuery } from '@tanstack/react-query';

import { myIntakeAnswerByIdQuery } from '@/core/queries/intake';

/** What a member answered, also once they have corrected it. */
export const useIntakeAnswer = (communityId: string, answerId: string) =>
  useQuery(myIntakeAnswerByIdQuery(communityId, answerId));
