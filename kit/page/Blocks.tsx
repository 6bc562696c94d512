import { isValidElement, type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { CARD_BLOCKS } from '../contexts';
import { gap } from '../theme/sizes';
import { withParentGap } from './withParentGap';

interface BlocksProps {
  children?: ReactNode;
  /** Holds buttons, which stand closer together. */
  buttons?: boolean;
  style?: StyleProp<ViewStyle>;
}

const CARD_GAP = 24;
const isCard = (child: ReactNode) => isValidElement(child) && CARD_BLOCKS.has(child.type);

/** The column of a page's blocks. Two cards in a row stand further apart than other blocks. */
export function Blocks({ children, buttons = false, style }: BlocksProps) {
  const between = buttons ? gap.buttons : gap.block;
  const blocks = withParentGap(children, between);
  return (
    <View style={[{ gap: between }, style]}>
      {blocks.flatMap((block, at) =>
        isCard(block) && isCard(blocks[at - 1])
          ? [<View key={`gap-${at}`} style={{ height: Math.max(0, CARD_GAP - 2 * between) }} />, block]
          : [block],
      )}
    </View>
  );
}
