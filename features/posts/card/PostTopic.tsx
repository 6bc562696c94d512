import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { useTopicName } from './TopicNames';

/** The topic that a post of a chat is filed under. */
export function PostTopic({ id, color }: { id: string | null; color?: string }) {
  const { c } = useTheme();
  const name = useTopicName(id);
  return name ? (
    <ScaledText numberOfLines={1} style={[typeStyle('metaSm'), { color: color ?? c.meta }]}>
      #{name}
    </ScaledText>
  ) : null;
}
