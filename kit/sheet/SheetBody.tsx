import { type ReactNode, type RefObject, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { NavPad } from './NavPad';
import { navRoom, scrollCap, SHEET_SHARE } from './sheetRoom';

interface SheetBodyProps {
  /** Kept true while the content is at its top. */
  atTopRef?: RefObject<boolean>;
  scroll?: boolean;
  padded?: boolean;
  share?: number;
  footer?: ReactNode;
  children?: ReactNode;
}

/** The content of a bottom sheet and its footer, within the height that the sheet may take. */
export function SheetBody({
  atTopRef,
  scroll = true,
  padded = false,
  share = SHEET_SHARE,
  footer,
  children,
}: SheetBodyProps) {
  const { bottom: inset } = useSafeAreaInsets();
  const { height: windowHeight } = useWindowDimensions();
  const [footerHeight, setFooterHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  const hasFooter = footer !== undefined && footer !== null && footer !== false;
  const cap = scrollCap({ windowHeight, share, inset, padded, footer: hasFooter ? footerHeight : null });
  return (
    <>
      {scroll ? (
        <ScrollView
          style={{ maxHeight: cap, flexGrow: 0, flexShrink: 1 }}
          bounces={false}
          nestedScrollEnabled
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          scrollEventThrottle={32}
          onScroll={({ nativeEvent }) => {
            if (atTopRef) atTopRef.current = nativeEvent.contentOffset.y <= 1;
          }}
        >
          <View onLayout={({ nativeEvent }) => setContentHeight(Math.round(nativeEvent.layout.height))}>
            {children}
          </View>
          {contentHeight > cap ? <View style={{ height: 24 }} /> : null}
        </ScrollView>
      ) : (
        children
      )}
      {hasFooter ? (
        <View
          onLayout={({ nativeEvent }) => setFooterHeight(Math.round(nativeEvent.layout.height))}
          style={{ flexShrink: 0, paddingBottom: navRoom(inset + (padded ? 0 : 16), padded) }}
        >
          {footer}
        </View>
      ) : (
        <NavPad padded={padded} />
      )}
    </>
  );
}
