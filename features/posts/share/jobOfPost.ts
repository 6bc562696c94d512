import type { GroupMessage } from '@/contract/groupMessage';
import type { SharedJob } from '@/media/sharing/ShareTextInput';

/** What a job alert says of its job; nothing without a role. */
export function jobOfPost({ payload }: Pick<GroupMessage, 'payload'>): SharedJob | undefined {
  const textOf = (field: keyof SharedJob) => {
    const text = payload?.[field];
    return typeof text === 'string' ? text : null;
  };
  const role = textOf('role');
  if (!role) return undefined;
  return {
    role,
    company: textOf('company'),
    location: textOf('location'),
    lastDate: textOf('lastDate'),
    walkInTill: textOf('walkInTill'),
  };
}
