/*
 * Puts the notifications feed and its button for marking all as read into a sheet, for shells with
 * room for a menu. The caller owns the open state; this part merely reports that it should close.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';

import { NotificationsFeed, MarkAllRead } from './NotificationsFeed';

/**
 * onClose serves twice: the sheet calls it, and so does the feed when an alert is opened, before
 * it leads on.
 */
export function AlertsPopover({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { tabPages } = useStrings().shell;
  return (
    <Sheet open={open} onClose={onClose} label={tabPages.alerts} wide="menu" wideWidth={400}>
      <View style={styles.body}>
        <View style={styles.head}>
          <Text variant="t17" role="heading">
            {tabPages.alerts}
          </Text>
          <MarkAllRead />
        </View>
        <ScrollView style={styles.list}>
          <NotificationsFeed onOpened={onClose} />
        </ScrollView>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: 12, paddingBottom: 6 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingLeft: 6,
  },
  list: { maxHeight: 480 },
});
