/*
 * Draws the text of a channel's post in large type, with the translation line and its button when
 * a translation is at hand. The state of `tr` decides which words are shown, the post's own or the
 * translated ones. `ChannelPost` uses it in place of the words or, with `under`, below a card.
 */
import { StyleSheet } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { TranslatedLine } from '../translate/TranslatedLine';
import { TranslateMini } from '../translate/TranslateMini';
import type { PostTranslation } from '../translate/useTranslatePost';
import { typeStyle } from '@/kit/text/typeScale';

import { wordsBeside } from '@/features/cards/links/postLink';
import { postParts } from '../content/postParts';
import { PostWords } from '../card/PostWords';

interface ChannelWordsProps {
  post: GroupMessage;
  tr: PostTranslation | null;
  /** Under a card that says the text itself: only the translation stands here. */
  under?: boolean;
}

/** The text of a channel's post, and the offer to translate it. */
export function ChannelWords({ post, tr, under = false }: ChannelWordsProps) {
  const { text, link } = postParts(post);
  // Null means that no translation is offered here, so the words stand alone.
  if (!tr) return <PostWords post={post} text={text} large />;
  // With `under`, the words appear once the translation is shown; until then just the line and the
  // button are drawn. The translated text goes through `wordsBeside` with the link of the original
  // post.
  return (
    <>
      {under && !tr.shown ? null : (
        <PostWords
          post={post}
          text={tr.shown ? wordsBeside(tr.text, link) : text}
          isTranslated={tr.shown}
          large
        />
      )}
      <TranslatedLine tr={tr} />
      <TranslateMini tr={tr} style={styles.mini} textStyle={typeStyle('pill')} />
    </>
  );
}

const styles = StyleSheet.create({
  mini: { alignSelf: 'flex-start', paddingHorizontal: 10, paddingVertical: 5, borderRadius: 12 },
});
