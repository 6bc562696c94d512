/*
 * Shared layout for the bars above chats, with the main sizes taken from the chat theme.
 */
import { StyleSheet } from 'react-native';

import { CHAT } from '@/kit/theme/chatLook';

/**
 * In "who" and "words", minWidth 0 lets the text shrink on the web, so a long name does not push
 * the buttons out.
 */
const { barHeight, barPadLeft, barPadRight, barGap } = CHAT.size;

/** The bar above a group's chat and above a direct one. */
export const chatBarStyles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    minHeight: barHeight,
    paddingLeft: barPadLeft,
    paddingRight: barPadRight,
  },
  inPane: { paddingLeft: 12 },
  who: {
    flex: 1,
    minWidth: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: barGap,
    paddingVertical: 8,
    paddingHorizontal: 4,
  },
  words: { flex: 1, minWidth: 0 },
});
