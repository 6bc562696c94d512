import { SolidLetterDiscsContext } from '@/kit/people/PersonPhoto';

import { ModerationQueueBody, type ModerationQueueProps } from './ModerationQueueBody';

/** The desk at which a community's team decides about posts, appeals, reports and requests. */
export const ModerationQueue = (props: ModerationQueueProps) => (
  <SolidLetterDiscsContext value>
    <ModerationQueueBody {...props} />
  </SolidLetterDiscsContext>
);
