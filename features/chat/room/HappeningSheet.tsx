import { View } from 'react-native';

import type { Challenge } from '@/contract/challenge';
import { useStrings } from '@/core/locale/useStrings';
import { Sheet } from '@/kit/sheet/Sheet';

import { CheckinCard } from '../challenge/CheckinCard';
import { CompactPicks } from '../picks/CompactPicks';

interface HappeningSheetProps {
  open: boolean;
  onClose: () => void;
  communityId: string;
  groupId: string;
  creatorFirst: string;
  challenge: Challenge | undefined;
}

/** What goes on in a group beside its chat. */
export function HappeningSheet({ open, onClose, challenge, ...place }: HappeningSheetProps) {
  return (
    <Sheet canvas open={open} onClose={onClose} title={useStrings().groupChat.happening}>
      <View style={{ gap: 20 }}>
        {challenge ? <CheckinCard communityId={place.communityId} challenge={challenge} /> : null}
        <CompactPicks {...place} onLeave={onClose} />
      </View>
    </Sheet>
  );
}
