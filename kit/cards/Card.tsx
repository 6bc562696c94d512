import { Fragment, type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type ViewInstance, type ViewProps } from 'react-native';

import { CARD_BLOCKS, InCardContext, InFormCardContext, useInCard, useOnPopup } from '../contexts';
import { flatChildren } from '../page/flatChildren';
import { radius } from '../theme/sizes';
import { useTheme } from '../theme/useTheme';

/** "pad": padded content. "list": rows to the edges. "bare": content to the edges. */
export type CardKind = 'pad' | 'list' | 'bare';

export interface CardProps extends ViewProps {
  ref?: Ref<ViewInstance>;
  kind?: CardKind;
  /** "soft": a sunk panel when it stands inside another card. */
  tone?: 'glass' | 'soft';
  compact?: boolean;
  /** Hairlines between the children. */
  divided?: boolean;
}

export function Card({
  kind = 'pad',
  tone = 'glass',
  compact = false,
  divided = false,
  style,
  children,
  ...rest
}: CardProps) {
  const { c } = useTheme();
  const soft = useInCard() && tone === 'soft';
  const sunk = useOnPopup() || soft;
  return (
    <View
      {...rest}
      style={[
        styles.card,
        kind !== 'pad' && styles.flush,
        kind === 'pad' && compact && styles.compact,
        { backgroundColor: sunk ? c.inset : c.sheet },
        !sunk && c.shadow.soft !== 'none' && { boxShadow: c.shadow.soft },
        soft && styles.inner,
        style,
      ]}
    >
      <InCardContext.Provider value>
        <InFormCardContext.Provider value={false}>
          {divided ? withHairlines(children, c.hairline) : children}
        </InFormCardContext.Provider>
      </InCardContext.Provider>
    </View>
  );
}
CARD_BLOCKS.add(Card);

const withHairlines = (children: ReactNode, colour: string) =>
  flatChildren(children).map((child, at) => (
    // eslint-disable-next-line react/no-array-index-key
    <Fragment key={`hair-${at}`}>
      {at > 0 && <View style={{ height: 1, backgroundColor: colour }} />}
      {child}
    </Fragment>
  ));

const styles = StyleSheet.create({
  card: { borderRadius: radius.lg, borderCurve: 'continuous', padding: 16, gap: 12 },
  flush: { padding: 0, gap: 0, overflow: 'hidden' },
  compact: { padding: 12, gap: 8 },
  inner: { borderRadius: radius.inner },
});
