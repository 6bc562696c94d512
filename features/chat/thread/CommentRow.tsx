import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { CommentLine, type CommentLineProps } from '@/features/posts/comments/CommentLine';

interface CommentRowProps extends CommentLineProps {
  /** For the one that the page scrolls to. */
  target?: Pick<ComponentProps<typeof View>, 'ref' | 'onLayout'>;
}

/** A comment on the card below its post. */
export const CommentRow = ({ target, ...line }: CommentRowProps) => (
  <View {...target} style={{ paddingHorizontal: 16 }}>
    <CommentLine {...line} />
  </View>
);
