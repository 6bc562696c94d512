import { View } from 'react-native';

import { useModeTheme } from '@/kit/theme/useTheme';

/** Stands in for the signed-in screens for the moment in which it is not known who is signed in. */
export const SessionPending = () => <View style={{ flex: 1, backgroundColor: useModeTheme().c.bg }} />;
