/*
 * Measures a label's natural width on a hidden copy, 4000 wide, and compares it with the width
 * that the visible text gets. Too wide means one step smaller; still too wide at that size means a
 * call to the row, made from an effect because it sets another component's state. Once the label
 * is smaller, the copy and the room measurement are dropped and the last numbers stay.
 */
import { useContext, useEffect, useState } from 'react';
import { View } from 'react-native';

import { RowOverflowContext } from '../contexts';
import { type FitLabelProps, stepOf } from './fitLabelProps';
import { Text } from '../text/Text';

/** A label on one line: a little smaller when it must be, and the row's buttons stack when that is not enough. */
export function FitLabel({ title, size, style, ...rest }: FitLabelProps) {
  const overflow = useContext(RowOverflowContext);
  const step = stepOf(size);
  const [natural, setNatural] = useState(0);
  const [room, setRoom] = useState(0);
  const [tooWide, setTooWide] = useState<string | null>(null);
  const known = natural > 0 && room > 0;
  // This sets state during render; the title check keeps it from looping.
  if (known && tooWide !== title && natural > room + 0.5) setTooWide(title);
  const small = tooWide === title;
  // At size 16 the step is 1.5: a natural width of 110 shrinks to about 99.7 and fits a room of
  // 100, while 112 gives 101.5 and overflows.
  const overflows = known && (natural * (size - step)) / size > room + 0.5;
  useEffect(() => {
    if (overflows) overflow?.();
  }, [overflows, overflow]);
  return (
    <>
      {small ? null : (
        <View
          aria-hidden
          importantForAccessibility="no-hide-descendants"
          style={{ position: 'absolute', top: 0, left: 0, width: 4000, opacity: 0, pointerEvents: 'none' }}
        >
          <Text
            {...rest}
            style={[style, { fontSize: size, alignSelf: 'flex-start' }]}
            onTextLayout={({ nativeEvent: { lines } }) =>
              setNatural(Math.max(0, ...lines.map(({ width }) => width)))
            }
          >
            {title}
          </Text>
        </View>
      )}
      <Text
        {...rest}
        numberOfLines={1}
        adjustsFontSizeToFit={false}
        style={[style, { fontSize: small ? size - step : size, flexShrink: 1 }]}
        onLayout={small ? undefined : ({ nativeEvent: { layout } }) => setRoom(layout.width)}
      >
        {title}
      </Text>
    </>
  );
}
