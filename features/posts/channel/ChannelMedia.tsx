/*
 * Sorts a post's attachments by kind and draws them in a fixed order: photos, videos, voice notes,
 * files. Photos share one pager, while the other kinds get an element per attachment. Photos and
 * videos reach the edges of the post and take its double tap and long press; voice notes and files
 * stay within its padding.
 */
import { StyleSheet, View } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { useStrings } from '@/core/locale/useStrings';
import { postKind } from '@/core/posts/postKinds';
import { Kicker } from '@/kit/page/Kicker';
import { AssetAudio, AssetFile, AssetVideo } from '@/media/show/lateFiles';

import { photoRatio } from '../card/photoRatio';
import { CHANNEL_PAD } from '@/features/cards/frame/pads';
import { PostPhotos } from '../card/PostPhotos';

interface ChannelMediaProps {
  post: GroupMessage;
  head: boolean;
  onDoubleTap?: () => boolean;
  onLongPress?: () => void;
}

/** What was attached to a channel's post: photos first, papers last. */
export function ChannelMedia({ post, head, onDoubleTap, onLongPress }: ChannelMediaProps) {
  const { chatMedia, gammaChat } = useStrings();
  // Keeps the order of the attachments within a kind; a kind that is absent gives an empty list,
  // for which nothing is drawn.
  const of = (kind: string) => post.attachments.filter((file) => file.kind === kind);
  // `ChannelPost` tests the same flag when it decides whether photos go before the words, so the
  // two must agree.
  const photos = postKind(post.kind).photosInCard ? [] : of('image');
  const [voices, files] = [of('audio'), of('file')];
  // The post's id as key gives `PostPhotos` a fresh state when a row is reused for another post;
  // otherwise the page of the old one would remain.
  return (
    <>
      {photos[0] ? (
        <View style={styles.bleed}>
          <PostPhotos
            key={post.id}
            photos={photos}
            radius={0}
            recyclingKey={post.id}
            onDoubleTap={onDoubleTap}
            onLongPress={onLongPress}
            ratio={head ? photoRatio(photos[0]) : undefined}
            dots={head}
          />
        </View>
      ) : null}
      {of('video').map(({ assetId, width, height, durationSeconds }) => (
        <View key={assetId} style={styles.bleed}>
          <AssetVideo {...{ assetId, width, height, durationSeconds, onDoubleTap, onLongPress }} bleed />
        </View>
      ))}
      {voices.length ? <Kicker text={chatMedia.voiceNote.toUpperCase()} /> : null}
      {voices.map(({ assetId, durationSeconds }) => (
        <AssetAudio key={assetId} assetId={assetId} durationSeconds={durationSeconds} on="inset" />
      ))}
      {files.length ? (
        <View style={styles.files}>
          {files.map(({ assetId, name }) => (
            <AssetFile key={assetId} assetId={assetId} name={name ?? gammaChat.kind.file} />
          ))}
        </View>
      ) : null}
    </>
  );
}

/**
 * The negative margin takes back exactly the side padding of `ChannelPost`, so both must use the
 * same constant.
 */
const styles = StyleSheet.create({ bleed: { marginHorizontal: -CHANNEL_PAD }, files: { gap: 6 } });
