import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { Submission, Task } from '@/contract/tasks';
import { agoWords } from '@/core/format/agoWords';
import { byText } from '@/core/format/byText';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { taskSubmissionsQuery } from '@/core/queries/tasks';
import { FilmPicture } from '@/device/pictures/FilmPicture';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Img } from '@/kit/pictures/Img';
import { Row } from '@/kit/rows/Row';
import { useTheme } from '@/kit/theme/useTheme';
import { useNow } from '@/kit/useNow';
import { useReadyAsset } from '@/media/assets/useReadyAsset';
import { toHref } from '@/shell/toHref';

interface TriesProps {
  communityId: string;
  task: Pick<Task, 'id'>;
  /** The one whose page this is. */
  except?: string;
}

/** What the reader has sent to a task, newest first. */
export function Tries({ communityId, task, except }: TriesProps) {
  const router = useRouter();
  const strings = useStrings();
  const {
    tasks,
    nicheB: { task: words },
  } = strings;
  const tries = (useQuery(taskSubmissionsQuery(communityId, task.id)).data ?? [])
    .filter(({ id }) => id !== except)
    .toSorted((a, b) => byText(b.createdAt, a.createdAt));
  const now = useNow();
  if (tries.length === 0) return null;
  return (
    <Stack>
      <SectionLabel text={words.tries} />
      <Card kind="list" divided>
        {tries.map((sent) => (
          <Row
            key={sent.id}
            chevron
            leading={<Thumb {...sent} />}
            title={words.tryAt(sent.attempt)}
            meta={dotted(
              sent.participantName,
              tasks.status[sent.status],
              agoWords(sent.createdAt, strings, now),
            )}
            onPress={() => router.push(toHref(`/community/${communityId}/submissions/${sent.id}`))}
          />
        ))}
      </Card>
    </Stack>
  );
}

function Thumb({ medium, uploadId }: Pick<Submission, 'medium' | 'uploadId'>) {
  const { c } = useTheme();
  const { url } = useReadyAsset(uploadId ?? '');
  return (
    <View style={[styles.thumb, { backgroundColor: c.inset }]}>
      {url && medium === 'video' ? <FilmPicture url={url} style={StyleSheet.absoluteFill} /> : null}
      {url && medium === 'image' ? <Img uri={url} w={64} h={48} style={StyleSheet.absoluteFill} /> : null}
      {medium === 'image' ? null : (
        <KitIcon name={medium === 'video' ? 'playfill' : 'file'} size={18} color={url ? '#FFFFFF' : c.meta} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  thumb: {
    width: 64,
    height: 48,
    borderRadius: 10,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
