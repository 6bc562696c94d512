import type { ReactNode } from 'react';

import type { GroupMessage } from '@/contract/groupMessage';
import { isForeign } from './readerLanguage';
import { type PostTranslation, useTranslatePost } from './useTranslatePost';

import { postParts } from '../content/postParts';
import { usePostPlace } from '../card/PostPlace';

interface WithTranslationProps {
  post: GroupMessage;
  children: (tr: PostTranslation | null) => ReactNode;
}

/** Hands on a post's translation where one is offered; all other posts do without its state. */
export function WithTranslation({ post, children }: WithTranslationProps) {
  const place = usePostPlace();
  const { text } = postParts(post);
  if (!place || post.sending || !isForeign(text, place.reader)) return children(null);
  return (
    <Translated communityId={place.communityId} id={post.id} text={text} editedAt={post.editedAt}>
      {children}
    </Translated>
  );
}

interface TranslatedProps extends Pick<WithTranslationProps, 'children'> {
  communityId: string;
  id: string;
  text: string;
  editedAt: string | null;
}

const Translated = ({ communityId, id, text, editedAt, children }: TranslatedProps) =>
  children(useTranslatePost(communityId, id, text, editedAt));
