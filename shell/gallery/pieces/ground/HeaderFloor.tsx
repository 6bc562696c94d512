import { StyleSheet, View } from 'react-native';

import { useTheme } from '@/kit/theme/useTheme';

export const useFloorStyle = () => ({ backgroundColor: useTheme().c.sheet });

/** Hides what scrolls under a header. */
export const HeaderFloor = () => <View style={[StyleSheet.absoluteFill, useFloorStyle()]} />;
