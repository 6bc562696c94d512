/*
 * Joins the full texts of the notices that apply to a post into one small paragraph beneath it.
 * With no matching notice, nothing is drawn.
 */
import { useQuery } from '@tanstack/react-query';

import type { GroupMessage } from '@/contract/groupMessage';
import { complianceNoticesQuery } from '@/core/queries/compliance';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { fs, lh } from '@/kit/theme/typeSizes';
import { useTheme } from '@/kit/theme/useTheme';

import { noticesOfPost } from './noticeRules';
import { useNoticeText } from './useNoticeText';

interface PostComplianceLineProps {
  communityId?: string;
  post: GroupMessage;
  color?: string;
}

/** What the rules ask to stand under a post. */
export function PostComplianceLine({ communityId, post, color }: PostComplianceLineProps) {
  const { c } = useTheme();
  const textOf = useNoticeText();
  // A comment never shows notices and a missing community has none to load, so in both cases the
  // query stays off. The empty id only fills the key.
  const { data } = useQuery({
    ...complianceNoticesQuery(communityId ?? ''),
    enabled: Boolean(communityId) && !post.parentId,
  });
  // The query holds notices for the whole community; this keeps those that fit the post's kind,
  // payload and author.
  const notices = noticesOfPost(data?.notices ?? [], post);
  if (!notices.length) return null;
  return (
    <ScaledText
      accessibilityRole="text"
      style={[typeStyle('meta'), { fontSize: fs.caption, lineHeight: lh.caption, color: color ?? c.meta }]}
    >
      {notices.map(textOf).join(' ')}
    </ScaledText>
  );
}
