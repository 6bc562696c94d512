import type { ReactNode } from 'react';
import { Platform, StyleSheet } from 'react-native';

import { useChatLook } from '@/kit/chat/useChatLook';
import { Press } from '@/kit/press/Press';
import { useTheme } from '@/kit/theme/useTheme';

import { type HubVariant, HubVariantContext } from './hubVariant';
import { CHANNEL_PAD } from './pads';

interface HubFrameProps {
  variant: HubVariant;
  /** What a browser calls the card. Phones would say it in place of all that the card tells. */
  title?: string;
  /** Said everywhere in place of the card's own lines. */
  label?: string;
  onOpen: () => void;
  children: ReactNode;
}

/** The one surface of a card. It is a link, not a button: in a browser no button may stand in another. */
export function HubFrame({ variant, title, label, onOpen, children }: HubFrameProps) {
  const { c } = useTheme();
  const { dark, offerEdge } = useChatLook();
  const colours = { backgroundColor: c.sheet, borderColor: dark ? offerEdge : 'rgba(13,17,28,0.08)' };
  return (
    <Press
      feel="wide"
      role="link"
      accessibilityLabel={label ?? (Platform.OS === 'web' ? title : undefined)}
      onPress={() => onOpen()}
      style={variant === 'channel' ? styles.channel : [styles.chat, colours]}
    >
      <HubVariantContext value={variant}>{children}</HubVariantContext>
    </Press>
  );
}

const styles = StyleSheet.create({
  channel: { marginHorizontal: -CHANNEL_PAD },
  chat: {
    alignSelf: 'stretch',
    borderWidth: 1,
    borderRadius: 18,
    borderTopLeftRadius: 6,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
});
