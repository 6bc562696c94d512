import type { GestureResponderEvent, PressableProps } from 'react-native';

import { notePress } from './lastPress';

/** A right click, or the menu key, does what a long press does. Fingers press long by themselves. */
export const rightClick = (onLongPress: PressableProps['onLongPress']) => ({
  onContextMenu(event: GestureResponderEvent & { nativeEvent: { pointerType?: string } }) {
    if (!onLongPress || event.nativeEvent.pointerType === 'touch') return;
    event.preventDefault();
    event.stopPropagation();
    notePress(event);
    onLongPress(event);
  },
});
