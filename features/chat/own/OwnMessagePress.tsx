import type { ReactNode } from 'react';

import { useStrings } from '@/core/locale/useStrings';
import { Press } from '@/kit/press/Press';

interface OwnMessagePressProps {
  enabled: boolean;
  onAsk: () => void;
  /** The message of the other side. */
  theirs?: boolean;
  children: ReactNode;
}

/** A message that asks what to do with it when it is held. */
export function OwnMessagePress({ enabled, onAsk, children }: OwnMessagePressProps) {
  const { deleteMessage } = useStrings().chatMedia;
  if (!enabled) return children;
  return (
    <Press
      feel="none"
      delayLongPress={350}
      onLongPress={onAsk}
      accessibilityHint={deleteMessage}
      accessibilityActions={[{ name: 'longpress', label: deleteMessage }]}
      onAccessibilityAction={({ nativeEvent }) => nativeEvent.actionName === 'longpress' && onAsk()}
    >
      {children}
    </Press>
  );
}
