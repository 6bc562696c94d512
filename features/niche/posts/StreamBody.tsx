/*
 * Draws the card of a stream with a button that opens its link in the browser. streamOf reads the
 * post, and one that holds no stream is shown plain.
 */
import { useStrings } from '@/core/locale/useStrings';
import { openInBrowser } from '@/device/links/openInBrowser';
import type { PostBodyProps } from '@/features/cards/PostBody';
import { CardLabel } from '@/kit/cards/CardLabel';
import { CardActions, CardTitle, PostBody } from '@/kit/cards/nicheCard';

import { MiniAction } from '../recipe/MiniAction';
import { streamOf } from '@/features/cards/niche/streamOf';

export function StreamBody({ post, plain, files }: PostBodyProps) {
  const words = useStrings().hubLinks.stream;
  const stream = streamOf(post);
  if (!stream) return plain;
  const { title, url } = stream;
  return (
    <>
      {files}
      <CardLabel icon="video" text={words.kicker} />
      <CardTitle text={title || words.kicker} sub={url.replace(/^https?:\/\//i, '')} />
      <PostBody repeats={[title]} />
      <CardActions>
        <MiniAction solid icon="playfill" title={words.watch} onPress={() => void openInBrowser(url)} />
      </CardActions>
    </>
  );
}
