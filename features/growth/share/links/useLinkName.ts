import type { Group } from '@/contract/group';
import type { InviteLink } from '@/contract/links';
import { useStrings } from '@/core/locale/useStrings';

import { isChannel } from './inviteLinks';

/** The creator's own name for a link, else what it leads to or where it is posted. */
export function useLinkName(groups: readonly Group[], communityName: string) {
  const { linksPage } = useStrings();
  return ({ label, groupId, channel }: InviteLink) =>
    label ??
    groups.find(({ id }) => id === groupId)?.name ??
    (isChannel(channel) ? linksPage.channels[channel] : communityName);
}
