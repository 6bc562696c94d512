/*
 * Shows the file of a lesson and the progress of its upload, with one button whose role changes. A
 * non-null upload takes over the whole row: its name, sent size, percentage and bar replace what
 * is held, and the button stops it. Otherwise the button picks a first file or replaces the
 * present one.
 */
import { StyleSheet, View } from 'react-native';

import type { LessonKind } from '@/contract/courses';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { KitTile } from '@/kit/cards/KitTile';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { lengthText } from '@/media/show/lengthText';
import type { FileUpload } from '@/media/uploads/useFileUpload';

import { lessonIcon } from '../lessonIcon';
import type { LessonFile } from './lessonDraft';

/**
 * Decimal megabytes, rounded to whole ones: 2,400,000 bytes give 2, and anything under 500,000
 * gives 0.
 */
const megabytes = (bytes: number) => Math.round(bytes / 1_000_000);
/**
 * A share from 0 to 1, so 3 MB of 12 MB give 0.25. A total of 0 gives 0 instead of a division by
 * zero, and the cap holds the bar at full if more is sent than the total says.
 */
const sentShare = ({ sent, total }: FileUpload) => (total ? Math.min(1, sent / total) : 0);

function FileLine({ upload, has }: { upload: FileUpload | null; has: boolean }) {
  const { uploading, uploaded, noFile } = useStrings().nicheB.courseManage;
  return (
    <Text variant="m" numberOfLines={1}>
      {upload ? uploading(megabytes(upload.sent), megabytes(upload.total)) : has ? uploaded : noFile}
    </Text>
  );
}

/**
 * Rounds the same share that the bar uses, so 996 of 1,000 bytes already read as 100%.
 */
function Percent({ upload }: { upload: FileUpload }) {
  const { c } = useTheme();
  return (
    <Text
      style={[typeStyle('row'), { color: c.primaryStrong }]}
    >{`${Math.round(sentShare(upload) * 100)}%`}</Text>
  );
}

interface LessonFileRowProps {
  kind: LessonKind;
  file: LessonFile | null;
  upload: FileUpload | null;
  onPick: () => void;
  onStop: () => void;
}

export function LessonFileRow({ kind, file, upload, onPick, onStop }: LessonFileRowProps) {
  const { courses, lessonEditor: words } = useStrings();
  // Without a file the kind's name stands in. A length of zero or none is passed on as false, not
  // formatted.
  const held = dotted(file?.name ?? courses.kinds[kind], !!file?.seconds && lengthText(file.seconds));
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <KitTile icon={lessonIcon(kind)} size={46} />
        <View style={styles.words}>
          <Text variant="rowTitle" numberOfLines={1}>
            {upload?.name ?? held}
          </Text>
          <FileLine upload={upload} has={!!file} />
        </View>
        {upload ? <Percent upload={upload} /> : null}
      </View>
      {upload ? <ProgressBar value={sentShare(upload)} accessibilityLabel={upload.name} /> : null}
      <Button
        variant="secondary"
        kitIcon={upload ? 'x' : 'upload'}
        title={upload ? words.stopUpload : file ? words.replaceFile : words.pickFile}
        onPress={upload ? onStop : onPick}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0, gap: 2 },
});
