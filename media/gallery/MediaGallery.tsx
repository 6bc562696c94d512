import { useState } from 'react';
import { View } from 'react-native';

import { useErrorText } from '@/core/api/useErrorText';
import { pickDocuments } from '@/device/files/pickDocuments';
import { pickFromLibrary } from '@/device/pictures/pickMedia';
import type { UploadFile } from '@/device/files/UploadFile';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Screen } from '@/kit/page/Screen';
import { Text } from '@/kit/text/Text';
import { useTheme } from '@/kit/theme/useTheme';

import { HeartBurst, useHeartBurst } from '../doubleTap/HeartBurst';
import { AssetImage } from '../show/AssetImage';
import { AssetVideo } from '../show/AssetVideo';
import { ChatAttachment, type ShownAttachment } from '../show/ChatAttachment';
import { kindOf } from '../uploads/kindOf';
import { shrinkForUpload } from '../uploads/shrinkForUpload';
import { startUpload } from '../uploads/startUpload';
import { UploadCard } from '../uploads/UploadCard';
import { windows } from './windows';

interface MediaGalleryProps {
  /** Kept in the address, so that a reload shows the same. */
  sent: ShownAttachment[];
  onSent: (sent: ShownAttachment[]) => void;
}

async function send(picked: UploadFile): Promise<ShownAttachment> {
  const file = await shrinkForUpload(picked);
  const assetId = await startUpload(file, 'message').done;
  const { name, mimeType, width, height, durationSeconds } = file;
  return { kind: kindOf(mimeType), assetId, name, width, height, durationSeconds };
}

/** Files that go up and come back, and every window that belongs to them. Only test builds have it. */
export function MediaGallery({ sent, onSent }: MediaGalleryProps) {
  const { c } = useTheme();
  const explain = useErrorText();
  const [fault, setFault] = useState<string>();
  const sendAll = async (picked: Promise<UploadFile[]>) => {
    setFault(undefined);
    try {
      onSent([...sent, ...(await Promise.all((await picked).map(send)))]);
    } catch (error) {
      setFault(explain(error as Error));
    }
  };
  const library = { kinds: ['photo', 'video'], most: 5, namedAfter: 'media' } as const;
  return (
    <Screen style={{ gap: 12, paddingTop: 16 }}>
      <ButtonRow>
        <Button title="Library" onPress={() => sendAll(pickFromLibrary(library))} />
        <Button title="Files" variant="secondary" onPress={() => sendAll(pickDocuments({ many: true }))} />
      </ButtonRow>
      {fault ? <Text style={{ color: c.danger }}>{fault}</Text> : null}
      <UploadCard />
      {sent.map((a) => (
        <ChatAttachment key={a.assetId} a={a} mine={false} siblings={sent} />
      ))}
      {sent.map((a) => (
        <Likeable key={a.assetId} a={a} />
      ))}
      {Object.entries(windows).map(([name, open]) => (
        <Button key={name} title={name} variant="secondary" onPress={open} />
      ))}
    </Screen>
  );
}

/** As in a channel: two taps like it, one opens it. */
function Likeable({ a: { kind, assetId, durationSeconds } }: { a: ShownAttachment }) {
  const [likes, setLikes] = useState(0);
  const { style, burst } = useHeartBurst();
  const onDoubleTap = () => {
    setLikes(likes + 1);
    burst();
  };
  if (kind !== 'image' && kind !== 'video') return null;
  return (
    <View>
      {kind === 'image' ? (
        <AssetImage assetId={assetId} onDoubleTap={onDoubleTap} />
      ) : (
        <AssetVideo assetId={assetId} durationSeconds={durationSeconds} onDoubleTap={onDoubleTap} bleed />
      )}
      <HeartBurst style={style} />
      <Text>{`Likes: ${likes}`}</Text>
    </View>
  );
}
