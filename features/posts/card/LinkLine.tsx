/*
 * Draws a link that has no preview as a row with its address, and opens it in the browser when
 * pressed. The shortened address is only for reading and for the label; the press uses the full
 * url.
 */
import { StyleSheet, View } from 'react-native';

import { openInBrowser } from '@/device/links/openInBrowser';
import { Icon } from '@/kit/icons/Icon';
import { Press } from '@/kit/press/Press';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { bareAddress } from '@/features/cards/links/postLink';

/** A web address to press. */
export function LinkLine({ url, inCard = true }: { url: string; inCard?: boolean }) {
  const { c } = useTheme();
  // The second line keeps what comes before the first slash: "example.com/a/b" gives
  // "example.com". Without a slash both lines read the same.
  const address = bareAddress(url);
  return (
    <Press
      feel="wide"
      role="link"
      accessibilityLabel={address}
      onPress={() => void openInBrowser(url)}
      style={[styles.row, { backgroundColor: inCard ? c.inset : c.sheet }]}
    >
      <Icon name="link" size={20} color="#2D6CDF" />
      <View style={styles.words}>
        <ScaledText numberOfLines={1} style={[typeStyle('itemStrong'), { color: c.ink }]}>
          {address}
        </ScaledText>
        <ScaledText numberOfLines={1} style={[typeStyle('metaTight'), { color: c.meta }]}>
          {address.split('/')[0]}
        </ScaledText>
      </View>
      <Icon name="chevron-right" size={14} color={c.ink3} />
    </Press>
  );
}

/**
 * The words take the free width and may shrink, so a long address is cut and the chevron keeps its
 * place.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 10, borderRadius: 12 },
  words: { flexShrink: 1, flexGrow: 1 },
});
