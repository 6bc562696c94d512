import type { Href } from 'expo-router';

import type { IntakeAnswerDisplay } from './intakeResume';

export const answerHref = (
  communityId: string,
  formId: string,
  { skip, step, of, orderId }: Pick<IntakeAnswerDisplay, 'skip' | 'step' | 'of'> & { orderId?: string } = {},
): Href => ({
  pathname: '/community/[id]/intake/answer',
  params: {
    id: communityId,
    formId,
    ...(skip && { skip: '1' }),
    ...(step && of && { step, of }),
    ...(orderId && { orderId }),
  },
});
