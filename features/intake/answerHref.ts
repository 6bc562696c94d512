/*
 * Builds the link to the answer page, leaving out each optional parameter that is falsy; step and
 * of go in as a pair, so one without the other adds neither.
 */
import type { Href } from 'expo-router';

import type { IntakeAnswerDisplay } from './intakeResume';

export const answerHref = (
  communityId: string,
  formId: string,
  {
    skip,
    step,
    of,
    orderId,
    answerId,
  }: Pick<IntakeAnswerDisplay, 'skip' | 'step' | 'of'> & { orderId?: string; answerId?: string } = {},
): Href => ({
  pathname: '/community/[id]/intake/answer',
  params: {
    id: communityId,
    formId,
    ...(skip && { skip: '1' }),
    ...(step && of && { step, of }),
    ...(orderId && { orderId }),
    ...(answerId && { answerId }),
  },
});
