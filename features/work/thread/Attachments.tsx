import { StyleSheet, View } from 'react-native';

import type { WorkFile } from '@/contract/workRequests';
import { Card } from '@/kit/cards/Card';
import { space } from '@/kit/theme/sizes';

import { MtoPhotoRow } from '../pieces/SampleImage';
import { Files } from './Files';

interface AttachmentsProps {
  files: readonly WorkFile[];
  /** The reader's own message. */
  me: boolean;
  /** Pictures stand in a row of their own. */
  photos?: boolean;
  /** Next to an avatar. */
  beside?: boolean;
}

/** What came with a message that looks like one of a chat. */
export function Attachments({ files, me, photos = true, beside = true }: AttachmentsProps) {
  if (files.length === 0) return null;
  const isPhoto = ({ mimeType, locked }: WorkFile) => photos && !locked && !!mimeType?.startsWith('image/');
  const others = files.filter((file) => !isPhoto(file));
  return (
    <View style={[styles.block, me ? styles.mine : beside && styles.beside]}>
      <MtoPhotoRow ids={files.filter(isPhoto).map(({ id }) => id)} />
      {others.length > 0 ? (
        <Card compact>
          <Files files={others} />
        </Card>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { maxWidth: '86%', alignSelf: 'flex-start', gap: space[2] },
  mine: { alignSelf: 'flex-end' },
  beside: { marginLeft: 40 },
});
