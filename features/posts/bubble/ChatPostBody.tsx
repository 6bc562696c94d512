import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import { TranslatedLine } from '../translate/TranslatedLine';
import { TranslateMini } from '../translate/TranslateMini';
import type { PostTranslation } from '../translate/useTranslatePost';
import { typeStyle } from '@/kit/text/typeScale';

import { BubbleMedia } from './BubbleMedia';
import { SOFT_WHITE } from './bubbleLook';
import type { BubbleKind } from '../author/ChatAuthor';
import { ChatFoot, footRoom } from './ChatFoot';
import { KindLabel } from '../card/KindLabel';
import { LinkCardView } from '../card/LinkCardView';
import { LinkLine } from '../card/LinkLine';
import type { PostHandlers } from '../card/PostHandlers';
import { wordsBeside } from '@/features/cards/links/postLink';
import { needsPaidLine, PaidPartnershipLine } from '../notices/PaidPartnershipLine';
import { postParts } from '../content/postParts';
import { ChatCard } from '@/kit/chat/ChatCard';
import { PostBodySlot, type PostBodySlotProps } from '../card/PostBodySlot';
import { PostTitle } from '../card/PostTitle';
import { PostWords } from '../card/PostWords';

interface ChatPostBodyProps extends Pick<PostHandlers, 'onDoubleTap' | 'onLongPress'> {
  post: GroupMessage;
  kind: BubbleKind;
  tr: PostTranslation | null;
  /** False on a member's bubble, which in the dark has the colour of what lies in a card. */
  inCard: boolean;
  /** Above the time. */
  smallPrint?: ReactNode;
  /** The card that the post becomes. */
  card?: Pick<PostBodySlotProps, 'body' | 'card'>;
}

/** Where the time stands: behind the last words, on a picture that ends the post, or on a line of its own. */
function footPlaceOf(post: GroupMessage, words: string, link: string | null, canTranslate: boolean) {
  if (canTranslate) return 'wide';
  if (link) return 'below';
  if (words) return 'behind';
  const last = post.attachments.at(-1)?.kind;
  return last === 'image' ? 'over' : 'below';
}

/** What a post of a chat says and shows. */
export function ChatPostBody({ post, kind, tr, inCard, smallPrint, card, ...on }: ChatPostBodyProps) {
  const strings = useStrings();
  const { attachments } = post;
  const { onDoubleTap, onLongPress } = on;
  const { title, text, link, preview } = postParts(post);
  const isPaid = needsPaidLine(post);
  const place = (smallPrint || isPaid || card) && !tr ? 'below' : footPlaceOf(post, text, link, tr !== null);
  const solid = kind !== 'theirs';
  const media = attachments.length ? (
    <View style={styles.media}>
      <BubbleMedia
        post={post}
        solid={solid}
        onDoubleTap={onDoubleTap && (() => onDoubleTap(post))}
        onLongPress={onLongPress && (() => onLongPress(post))}
      />
    </View>
  ) : null;
  const saidIn = (translation: PostTranslation | null) =>
    text ? (
      <PostWords
        post={post}
        text={translation ? wordsBeside(translation.text, link) : text}
        isTranslated={translation !== null}
        solid={solid}
        room={place === 'behind' ? footRoom(post, kind, strings) : ''}
      />
    ) : null;
  const shown = tr?.shown ? tr : null;
  // Under a card that says them itself the words stand once more, translated.
  const isUnder = card?.body.ownWords?.(post) === true;
  const said = saidIn(isUnder ? null : shown);
  const line = tr ? <TranslatedLine tr={tr} color={solid ? SOFT_WHITE : undefined} /> : null;
  const translated = isUnder ? null : line;
  const under = (
    <>
      {shown ? saidIn(shown) : null}
      {line}
    </>
  );
  const plain = (
    <>
      <KindLabel kind={post.kind} />
      {media}
      {title ? <PostTitle text={title} solid={solid} /> : null}
      {said}
      {translated}
      {preview ? (
        <LinkCardView card={preview} inCard={inCard} />
      ) : link ? (
        <LinkLine url={link} inCard={inCard} />
      ) : null}
    </>
  );
  return (
    <>
      {card ? (
        <InCard
          {...card}
          plain={plain}
          files={media}
          words={
            media || said ? (
              <>
                {media}
                {said}
                {translated}
              </>
            ) : null
          }
        />
      ) : (
        plain
      )}
      {isUnder && (shown ?? tr?.error) ? card?.body.ownFrame ? <ChatCard>{under}</ChatCard> : under : null}
      {isPaid ? <PaidPartnershipLine color={solid ? SOFT_WHITE : undefined} /> : null}
      {smallPrint}
      <ChatFoot
        post={post}
        kind={place === 'over' && kind === 'theirs' ? 'creator' : kind}
        extra={
          tr ? <TranslateMini tr={tr} style={styles.translate} textStyle={styles.translateWord} /> : null
        }
        style={styles[place]}
      />
    </>
  );
}

/** Beside a card that has its own frame, the post's words need one too. */
function InCard({ plain, words, ...choice }: PostBodySlotProps) {
  const framed = (part: ReactNode) => (part && choice.body.ownFrame ? <ChatCard>{part}</ChatCard> : part);
  return <PostBodySlot {...choice} plain={framed(plain)} words={framed(words)} />;
}

const styles = StyleSheet.create({
  /** Pictures come closer to the bubble's edge than words. */
  media: { marginHorizontal: -9, marginTop: -1 },
  behind: { position: 'absolute', right: 12, bottom: 8 },
  below: { alignSelf: 'flex-end' },
  /** The offer to translate at one end, the time at the other. */
  wide: { alignSelf: 'stretch', marginTop: 2 },
  translate: { marginRight: 'auto', paddingHorizontal: 8, paddingVertical: 3, borderRadius: 10 },
  translateWord: typeStyle('metaSm'),
  over: {
    position: 'absolute',
    right: 12,
    bottom: 16,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 10,
    backgroundColor: 'rgba(13,17,28,0.5)',
  },
});
