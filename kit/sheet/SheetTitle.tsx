/*
 * Draws the head row of a sheet or menu: the title takes the free width, then comes whatever the
 * caller sets beside it, then a round close button where there is a handler for it. The popup kind
 * from context and the kind of window choose the text style and the button's size, so a caller
 * passes neither.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';

import { usePopupKind } from '../contexts';
import { KitIcon } from '../icons/KitIcon';
import { useWideKind } from '../layout/windowKind';
import { Press } from '../press/Press';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

interface SheetTitleProps {
  title: string;
  /** Shows a close button. */
  onClose?: () => void;
  aside?: ReactNode;
  small?: boolean;
  /** The sheet is drawn in the canvas colour. */
  canvas?: boolean;
}

export function SheetTitle({ title, onClose, aside, small = false, canvas = false }: SheetTitleProps) {
  const { c } = useTheme();
  const { close } = useStrings().uiKit;
  const menu = usePopupKind() === 'menu';
  // Only a web window without `small` gets the bigger button and icon. The row's minimum height is
  // 38 in both cases, so a button of 34, or none, does not make it lower.
  const large = useWideKind() === 'web' && !small;
  // Both width and height; half of it, 19 or 17, is the corner radius that makes a circle.
  const side = large ? 38 : 34;
  return (
    <View style={[styles.row, canvas && styles.canvas]}>
      <Text
        role="heading"
        style={[typeStyle(menu || small ? 'heading' : 'title'), styles.title, { color: c.ink }]}
      >
        {title}
      </Text>
      {aside}
      {onClose ? (
        <Press
          role="button"
          aria-label={close}
          feel="round"
          hitSlop={6}
          onPress={onClose}
          style={[
            styles.close,
            {
              width: side,
              height: side,
              borderRadius: side / 2,
              backgroundColor: canvas ? c.sheet : c.inset,
            },
          ]}
        >
          <KitIcon name="x" size={large ? 'i' : 's'} color={c.ink} />
        </Press>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 38 },
  canvas: { paddingHorizontal: 8 },
  title: { flex: 1 },
  close: { alignItems: 'center', justifyContent: 'center' },
});
