import { usePathname } from 'expo-router';
import { type ComponentType, useEffect } from 'react';

import { followPath, type OverlayContent, useOverlay } from '@/core/overlays/useOverlay';
import { useAuth } from '@/core/session/useAuth';
import { useWideShell } from '@/kit/layout/windowKind';
import { WindowDialog } from '@/shell/overlays/WindowDialog';

import { overlayFlows } from './overlayFlows';

/** Shows an invite or a failed payment in a window of its own where there is room. */
export function InviteHost() {
  const overlay = useOverlay();
  const { content, over, close } = overlay;
  const path = usePathname();
  const signedIn = useAuth(({ status }) => status === 'signedIn');
  const hasRoom = useWideShell();
  useEffect(() => followPath(path, overlay), [path, overlay]);

  const Flow = content && (overlayFlows[content.kind] as ComponentType<FlowProps> | undefined);
  if (!Flow || !signedIn || !hasRoom || over === null) return null;
  return (
    <WindowDialog onDismiss={close}>
      <Flow content={content} onClose={close} />
    </WindowDialog>
  );
}

interface FlowProps {
  content: OverlayContent;
  onClose: () => void;
}
