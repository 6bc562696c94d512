/*
 * Draws the row of round buttons for sending a link to an app, and hands the pressed app's key to
 * onApp. It sends nothing itself: ShareSheet passes the key on to useSharing.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { FontMark } from '@/kit/marks/FontMark';
import { KitIcon } from '@/kit/icons/KitIcon';
import { useTheme } from '@/kit/theme/useTheme';

import { AppTarget } from './AppTarget';
import type { ShareApp } from './useSharing';

/**
 * Only apps whose colours stay the same in both themes fit this table. The bg of instagram is not
 * seen, since its gradient takes the place of the plain colour.
 */
const MARKS = [
  { app: 'whatsapp', bg: '#1FAF58', mark: 'whatsapp' },
  { app: 'instagram', bg: '#D62D77', mark: 'instagram' },
  { app: 'linkedin', bg: '#0A66C2', mark: 'linkedin' },
] as const;

/** The apps that most links go to. */
export function AppRow({ onApp }: { onApp: (app: ShareApp) => void }) {
  // X swaps its two colours with the theme, white on dark and dark on light, so that its dot
  // stands out from the sheet.
  const { c, isDark } = useTheme();
  const { apps } = useStrings().shareNL;
  return (
    <View style={styles.row}>
      {MARKS.map(({ app, bg, mark }) => (
        <AppTarget
          key={app}
          label={apps[app]}
          bg={bg}
          gradient={app === 'instagram'}
          onPress={() => onApp(app)}
        >
          <FontMark name={mark} size={26} color="#FFFFFF" />
        </AppTarget>
      ))}
      <AppTarget label={apps.x} bg={isDark ? '#FFFFFF' : '#11151F'} onPress={() => onApp('x')}>
        <FontMark name="brand-x" size={20} color={isDark ? '#11151F' : '#FFFFFF'} />
      </AppTarget>
      <AppTarget label={apps.more} bg={c.sheet} onPress={() => onApp('more')}>
        <KitIcon name="more" color={c.ink} />
      </AppTarget>
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'space-between' } });
