import { StyleSheet, View } from 'react-native';

import { useChatLook } from './useChatLook';

/** The line under a strip of the chat. */
export const ChatHairline = () => (
  <View style={{ height: StyleSheet.hairlineWidth, backgroundColor: useChatLook().rule }} />
);
