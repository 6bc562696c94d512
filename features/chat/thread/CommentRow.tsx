import { type LayoutChangeEvent, View } from 'react-native';

import { CommentLine, type CommentLineProps } from '@/features/posts/comments/CommentLine';

interface CommentRowProps extends CommentLineProps {
  onLayout: (event: LayoutChangeEvent) => void;
}

/** A comment on the card below its post. */
export const CommentRow = ({ onLayout, ...line }: CommentRowProps) => (
  <View onLayout={onLayout} style={{ paddingHorizontal: 16 }}>
    <CommentLine {...line} />
  </View>
);
