import { useLoadedPart } from '@/core/boot/useLoadedPart';

import type { PostBody, PostBodyProps } from './PostBody';

/** A body whose code comes with the first card that needs it. Until then, and without network, the post is plain. */
export function lateBody(load: () => Promise<PostBody['Body']>): PostBody['Body'] {
  // Rows that come later are cards from their first frame on.
  const late: { Body?: PostBody['Body'] } = {};
  const loadOnce = async () => {
    const Body = await load();
    late.Body = Body;
    return { Body };
  };
  return function LateBody(props: PostBodyProps) {
    const { Body } = useLoadedPart(!late.Body, loadOnce) ?? late;
    return Body ? <Body {...props} /> : props.plain;
  };
}
