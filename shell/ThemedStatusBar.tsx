import { SystemStatusBar } from '@/device/window/SystemStatusBar';
import { useIsDark } from '@/kit/theme/useTheme';

/** Time and battery in ink that can be read on the theme. */
export const ThemedStatusBar = () => <SystemStatusBar style={useIsDark() ? 'light' : 'dark'} />;
