import { useState } from 'react';

import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useStrings } from '@/core/locale/useStrings';
import { useMemberPicks } from '@/core/communities/useMemberPicks';
import { useTheme } from '@/kit/theme/useTheme';

import { useRunningChallenge } from '../challenge/runningChallenge';
import { ChatBarButton } from '../look/ChatBarButton';
import { pickRows } from '../picks/pickRows';

interface HappeningProps {
  communityId: string;
  groupId: string;
  creatorFirst: string;
}

const loadSheet = () => import('./HappeningSheet');

/** The group's challenge and the creator's picks, one press away from the chat. */
export function Happening({ communityId, groupId, creatorFirst }: HappeningProps) {
  const { c } = useTheme();
  const strings = useStrings();
  const [open, setOpen] = useState(false);
  const challenge = useRunningChallenge(communityId, groupId);
  const hasPicks = pickRows(useMemberPicks(communityId, groupId).data, strings).length > 0;
  const sheet = useLoadedPart(Boolean(challenge) || hasPicks, loadSheet);
  if (!challenge && !hasPicks) return null;
  return (
    <>
      <ChatBarButton
        tight
        icon={challenge ? 'trophy' : 'bag'}
        color={c.primary}
        label={strings.groupChat.happening}
        onPress={() => setOpen(true)}
      />
      {sheet ? (
        <sheet.HappeningSheet
          {...{ open, communityId, groupId, creatorFirst, challenge }}
          onClose={() => setOpen(false)}
        />
      ) : null}
    </>
  );
}
