import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Press } from '@/kit/press/Press';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';

interface CommentsSheetFrameProps {
  title: string;
  subtitle: string;
  onClose: () => void;
  foot: ReactNode;
  children: ReactNode;
}

/** The window of comments: over the screen, or beside it where there is room. */
export function CommentsSheetFrame({ title, subtitle, onClose, foot, children }: CommentsSheetFrameProps) {
  const { c } = useTheme();
  const { close } = useStrings().uiKit;
  return (
    <Sheet
      open
      fill
      canvas={false}
      wide="panel"
      label={title}
      onClose={onClose}
      closeButton={false}
      header={
        <View style={[styles.head, { borderColor: c.hairline }]}>
          <View style={styles.titles}>
            <Text role="heading" numberOfLines={1} style={[styles.title, { color: c.ink }]}>
              {title}
            </Text>
            {subtitle ? (
              <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
                {subtitle}
              </Text>
            ) : null}
          </View>
          <Press
            role="button"
            aria-label={close}
            feel="round"
            hitSlop={6}
            onPress={onClose}
            style={[styles.close, { backgroundColor: c.inset }]}
          >
            <KitIcon name="x" size="s" color={c.ink} />
          </Press>
        </View>
      }
      footer={foot}
    >
      {children}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 40,
    marginHorizontal: -22,
    paddingHorizontal: 64,
    paddingBottom: 12,
    borderBottomWidth: 1,
  },
  titles: { alignItems: 'center', flexShrink: 1 },
  title: { fontFamily: font.rn.bold, fontSize: 17, lineHeight: 22 },
  close: {
    position: 'absolute',
    right: 22,
    top: 0,
    width: 34,
    height: 34,
    borderRadius: 17,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
