/*
 * Flattens the children, then wraps each in a view that carries the gap above it.
 */
import { isValidElement, type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { flatChildren } from './flatChildren';
import { isStackLabel } from './stackLabels';
import { gap } from '../theme/sizes';

/**
 * Asks by component type, so a label hidden inside another component counts only if that component
 * is registered too.
 */
const bringsOwnRoom = (child: ReactNode) => isValidElement(child) && isStackLabel(child.type);

/** The column of a page's blocks. Labels keep their own margins; everything else stands a gap apart. */
export function Stack({ children, style }: { children?: ReactNode; style?: StyleProp<ViewStyle> }) {
  const blocks = flatChildren(children).filter((child) => child !== '');
  return (
    <View style={style}>
      {blocks.map((block, at) => {
        // The first block and both neighbours of a label get no gap: label, A, B gives 0, 0,
        // `gap.block`.
        const isApart = at > 0 && !bringsOwnRoom(block) && !bringsOwnRoom(blocks[at - 1]);
        const key = isValidElement(block) && block.key !== null ? block.key : `s${at}`;
        return (
          <View key={key} style={isApart ? { marginTop: gap.block } : null}>
            {block}
          </View>
        );
      })}
    </View>
  );
}
