import type { Group } from '@/contract/group';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { joinUrl } from '@/core/api/webUrl';
import { platformTime } from '@/core/clock/platformTime';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { shareText } from '@/device/links/shareText';
import { showToast } from '@/kit/dialogs/showToast';

const WEEK_MS = 604_800_000;

/** Who is in a group that is paid for, or comes with a plan, the payment decides. */
export const mayInviteTo = ({ access, archivedAt, joinMode }: Group) =>
  access.manualInvitesAllowed && !archivedAt && joinMode !== 'synced' && joinMode !== 'payment';

/** Whoever comes into the community is in these at once: its own link is enough for them. */
export const comesWithCommunity = ({ joinMode, access }: Pick<Group, 'joinMode' | 'access'>) =>
  joinMode === 'open' && access.listedOnProfile;

/** Hands out a link that lets one person into the group, past its door. */
export function useGroupInvite({
  communityId,
  id: groupId,
  name,
}: Pick<Group, 'communityId' | 'id' | 'name'>) {
  const words = useStrings().groupSettings;
  return useMutation({
    mutationFn: () =>
      answerOf(
        api.POST('/v1/communities/{communityId}/links', {
          params: { path: { communityId } },
          body: {
            groupId,
            maxUses: 1,
            channel: 'invite',
            label: words.invite,
            expiresAt: new Date(platformTime() + WEEK_MS).toISOString(),
          },
        }),
      ),
    onSuccess: ({ url, code }) => void shareText({ message: words.inviteText(name, url ?? joinUrl(code)) }),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
}
