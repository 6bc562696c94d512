import { useRouter } from 'expo-router';
import { useState } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { ChatBarButton } from '@/features/chat/look/ChatBarButton';
import { LateMenu } from '@/kit/buttons/LateMenu';
import { toHref } from '@/shell/toHref';

interface DmMenuProps {
  communityId: string;
  name: string;
  blocked: boolean;
  onBlocked: (blocked: boolean) => void;
}

export function DmMenu({ communityId, name, blocked, onBlocked }: DmMenuProps) {
  const router = useRouter();
  const { common, communityLines, dm } = useStrings();
  const [open, setOpen] = useState(false);
  const askBlock = () =>
    confirmAction({
      title: dm.blockAsk(name),
      message: dm.blockBody,
      confirmLabel: dm.blockYes,
      cancelLabel: common.cancel,
      onConfirm: () => onBlocked(true),
    });
  return (
    <>
      <ChatBarButton tight icon="more" label={common.more} expanded={open} onPress={() => setOpen(true)} />
      <LateMenu
        open={open}
        onClose={() => setOpen(false)}
        title={name}
        items={[
          {
            key: 'community',
            label: dm.openCommunity,
            icon: 'groups',
            onPress: () => router.push(toHref(`/(app)/community/${communityId}`)),
          },
          blocked
            ? {
                key: 'unblock',
                label: communityLines.dm.state.unblock,
                icon: 'chat',
                onPress: () => onBlocked(false),
              }
            : { key: 'block', label: dm.block, icon: 'lock', danger: true, onPress: askBlock },
        ]}
      />
    </>
  );
}
