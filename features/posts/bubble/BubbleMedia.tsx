/*
 * Draws a post's attachments in a column: pictures first, gathered into one grid, then videos,
 * audio and files in their own order. Gestures are passed to the pictures and videos; audio and
 * files get none from here.
 */
import { StyleSheet, View } from 'react-native';

import type { GroupMessage } from '@/contract/groupMessage';
import { AssetAudio, AssetFile } from '@/media/show/lateFiles';
import { useStrings } from '@/core/locale/useStrings';
import { postKind } from '@/core/posts/postKinds';

import { ChatVideo } from './ChatVideo';
import { PhotoGrid } from './PhotoGrid';

interface BubbleMediaProps {
  post: Pick<GroupMessage, 'id' | 'kind' | 'attachments'>;
  /** On a bubble in a strong colour. */
  solid: boolean;
  onDoubleTap?: () => boolean;
  onLongPress?: () => void;
}

/** What was attached to a post in a chat, from pictures to papers. */
export function BubbleMedia({ post, solid, onDoubleTap, onLongPress }: BubbleMediaProps) {
  const { gammaChat } = useStrings();
  const { attachments, kind, id } = post;
  // Some kinds of post show their photos inside their own card, so the grid is left empty for them
  // to avoid showing the pictures twice.
  const photos = postKind(kind).photosInCard ? [] : attachments.filter((file) => file.kind === 'image');
  return (
    <View style={styles.media}>
      {photos.length ? <PhotoGrid {...{ photos, onDoubleTap, onLongPress }} recyclingKey={id} /> : null}
      {attachments.map(({ kind: type, assetId, name, width, height, durationSeconds }) => {
        if (type === 'video')
          return (
            <ChatVideo
              key={assetId}
              {...{ assetId, width, height, durationSeconds, onDoubleTap, onLongPress }}
            />
          );
        if (type === 'audio')
          return (
            <AssetAudio key={assetId} assetId={assetId} durationSeconds={durationSeconds} onAccent={solid} />
          );
        // A file without a name gets the general word for a file.
        if (type === 'file')
          return <AssetFile key={assetId} assetId={assetId} name={name ?? gammaChat.kind.file} />;
        // Images end here, since the grid or the post's card has them, as does any type without a
        // player.
        return null;
      })}
    </View>
  );
}

const styles = StyleSheet.create({ media: { gap: 4 } });
