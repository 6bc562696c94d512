import { useQuery } from '@tanstack/react-query';
import type { StyleProp, TextStyle } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { complianceNoticesQuery } from '@/core/queries/compliance';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { fs, lh } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';

import { noticesOfPost, TEAM_RULES } from './noticeRules';
import { useNoticeText } from './useNoticeText';

interface PostComplianceLineProps {
  communityId?: string;
  post: GroupMessage;
  color?: string;
  /** The chat around the post says once for all who its team is. */
  inChat?: boolean;
  style?: StyleProp<TextStyle>;
}

/** What the rules ask to stand under a post. */
export function PostComplianceLine({ communityId, post, color, inChat, style }: PostComplianceLineProps) {
  const { c } = useTheme();
  const textOf = useNoticeText();
  const { data } = useQuery({
    ...complianceNoticesQuery(communityId ?? ''),
    enabled: Boolean(communityId) && !post.parentId,
  });
  const notices = noticesOfPost(data?.notices ?? [], post).filter(
    ({ rule }) => !inChat || !TEAM_RULES.has(rule),
  );
  if (!notices.length) return null;
  return (
    <ScaledText
      accessibilityRole="text"
      style={[
        typeStyle('meta'),
        { fontSize: fs.caption, lineHeight: lh.caption, color: color ?? c.meta },
        style,
      ]}
    >
      {notices.map(textOf).join(' ')}
    </ScaledText>
  );
}
