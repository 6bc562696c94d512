/*
 * Draws the top line of the signed-out pages: the wordmark, and beside it a button that opens the
 * given route in the app whenever a link for it can be made.
 */
import { Linking, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/core/locale/useStrings';
import { appLinkFor } from '@/device/links/openApp';
import { Button } from '@/kit/buttons/Button';
import { Wordmark } from '@/shell/Wordmark';

/** The product's name over a page for people who come by a link, and the way into the app. */
export function WayInTop({ route }: { route: string }) {
  // The row adds the device's top inset to its own margin of 6: with an inset of 47 it starts at
  // 53, below the status bar.
  const { top } = useSafeAreaInsets();
  const { openApp } = useStrings().shareItem;
  // With no link to open, the button is left out and the wordmark stands alone.
  const appLink = appLinkFor(route);
  return (
    <View style={[styles.row, { marginTop: top + 6 }]}>
      <Wordmark height={26} />
      {appLink ? (
        <Button
          variant="mini"
          miniTone="soft"
          title={openApp}
          onPress={() => void Linking.openURL(appLink)}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 44 },
});
