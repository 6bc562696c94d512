import { type ReactNode, useState } from 'react';
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';

import { Grad } from '../pictures/Grad';

interface SheetScrollProps {
  /** The six-digit colour that the content stands on. */
  ground: string;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** As high as its content while there is room. A fade at its end tells that more lies below. */
export function SheetScroll({ ground, children, style }: SheetScrollProps) {
  const [box, setBox] = useState(0);
  const [content, setContent] = useState(0);
  const [offset, setOffset] = useState(0);
  const more = box > 0 && content - offset - box > 8;
  return (
    <View style={{ flexShrink: 1, minHeight: 0 }}>
      <ScrollView
        style={{ flexGrow: 0 }}
        contentContainerStyle={style}
        keyboardShouldPersistTaps="handled"
        bounces={false}
        scrollEventThrottle={32}
        onLayout={({ nativeEvent }) => setBox(Math.round(nativeEvent.layout.height))}
        onContentSizeChange={(_width, height) => setContent(Math.round(height))}
        onScroll={({ nativeEvent }) => setOffset(Math.round(nativeEvent.contentOffset.y))}
      >
        {children}
      </ScrollView>
      {more ? (
        <View
          style={{ position: 'absolute', left: 0, right: 0, bottom: 0, height: 40, pointerEvents: 'none' }}
        >
          <Grad colors={[`${ground}00`, ground]} angle={180} />
        </View>
      ) : null}
    </View>
  );
}
