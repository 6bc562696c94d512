import type { PressableProps } from 'react-native';

import { PRESS_DELAY_MS } from './pressFeel';

/** The web's pressable has its own name for the delay. */
export const instantPress = { delayPressIn: PRESS_DELAY_MS } as PressableProps;
