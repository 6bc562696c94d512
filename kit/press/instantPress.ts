import type { PressableProps } from 'react-native';

import { PRESS_DELAY_MS } from './pressFeel';

export const instantPress: PressableProps = { unstable_pressDelay: PRESS_DELAY_MS };
