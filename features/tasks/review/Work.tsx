/*
 * Draws sent work in the form that its medium calls for: a timeline player, a stack of images, a
 * file to open or a link. The media are tested in turn and the first that fits returns, provided
 * that its upload or link is there. The props about moments go on to the player unchanged and have
 * no effect on the other forms.
 */
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Submission } from '@/contract/tasks';
import { useStrings } from '@/core/locale/useStrings';
import { openInBrowser } from '@/device/links/openInBrowser';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Stack } from '@/kit/page/Stack';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { AssetFile } from '@/media/show/AssetFile';
import { AssetImage } from '@/media/show/AssetImage';

import { shownLink } from '../send/links';
import { type TimelineHandle, TimelinePlayer } from './TimelinePlayer';

interface WorkProps {
  d: Submission;
  player?: Ref<TimelineHandle>;
  picked?: number | null;
  onTime?: (ms: number) => void;
  onPick?: (ms: number) => void;
  card?: string;
}

/** What a member sent. */
export function Work({ d, player, ...moments }: WorkProps) {
  const { c } = useTheme();
  const words = useStrings().tasks;
  const { medium, uploadId, linkUrl } = d;
  // The dots leave out notes without a moment: 4000, null and 9000 give two dots. A note at 0
  // stays, because ?? lets zero through.
  if ((medium === 'video' || medium === 'audio') && uploadId)
    return (
      <TimelinePlayer
        ref={player}
        assetId={uploadId}
        medium={medium}
        durationHintMs={d.durationMs}
        dots={d.notes.flatMap(({ atMs }) => atMs ?? [])}
        {...moments}
      />
    );
  // The first upload leads and further pages follow in their order. The ids serve as keys, so they
  // must differ.
  if (medium === 'image' && uploadId)
    return (
      <Stack>
        {[uploadId, ...(d.moreUploadIds ?? [])].map((page) => (
          <AssetImage key={page} assetId={page} width={3} height={4} contentFit="contain" />
        ))}
      </Stack>
    );
  if (medium === 'file' && uploadId)
    return (
      <Card>
        <AssetFile assetId={uploadId} name={words.openFile} />
      </Card>
    );
  // Work whose upload or link is missing ends here too and draws nothing. The sender's words are
  // not shown here, so pages add SentWords beside this.
  if (medium !== 'link' || !linkUrl) return null;
  return (
    <Card>
      <View style={styles.link}>
        <Text numberOfLines={1} style={[typeStyle('body'), styles.words, { color: c.ink }]}>
          {shownLink(linkUrl)}
        </Text>
        <Button variant="mini" title={words.openLink} onPress={() => void openInBrowser(linkUrl)} />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1, minWidth: 0 },
});
