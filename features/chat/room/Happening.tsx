import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLoadedPart } from '@/core/boot/useLoadedPart';
import { useStrings } from '@/core/locale/useStrings';
import { useMemberPicks } from '@/core/communities/useMemberPicks';
import { Sheet } from '@/kit/sheet/Sheet';
import { useTheme } from '@/kit/theme/useTheme';

import { useRunningChallenge } from '../challenge/runningChallenge';
import { ChatBarButton } from '../look/ChatBarButton';
import { pickRows } from '../picks/pickRows';

interface HappeningProps {
  communityId: string;
  groupId: string;
  creatorFirst: string;
}

const loadCards = () => import('./happeningCards');

/** The group's challenge and the creator's picks, one press away from the chat. */
export function Happening({ communityId, groupId, creatorFirst }: HappeningProps) {
  const { c } = useTheme();
  const strings = useStrings();
  const [open, setOpen] = useState(false);
  const challenge = useRunningChallenge(communityId, groupId);
  const hasPicks = pickRows(useMemberPicks(communityId, groupId).data, strings).length > 0;
  const cards = useLoadedPart(Boolean(challenge) || hasPicks, loadCards);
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
      {cards ? (
        <Sheet canvas open={open} onClose={() => setOpen(false)} title={strings.groupChat.happening}>
          <View style={styles.body}>
            {challenge ? <cards.CheckinCard communityId={communityId} challenge={challenge} /> : null}
            <cards.CompactPicks communityId={communityId} groupId={groupId} creatorFirst={creatorFirst} />
          </View>
        </Sheet>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ body: { gap: 20 } });
