/*
 * Shows the first day marked as a free preview, with one clip on top, its items as a list and its
 * tip below. Nothing can be ticked here.
 */
import type { ProgramDetail } from '@/contract/programs';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { AssetVideo } from '@/media/show/AssetVideo';

import { amountOf } from '../programDays';

interface PreviewDaySheetProps {
  program: Pick<ProgramDetail, 'dayList'>;
  open: boolean;
  onClose: () => void;
}

/** The day of a program that everybody may look at. */
export function PreviewDaySheet({ program, open, onClose }: PreviewDaySheetProps) {
  const {
    programs,
    nicheA: { programs: words },
  } = useStrings();
  const day = program.dayList.find(({ freePreview }) => freePreview);
  // The first item that has media supplies the clip, even if others come before it. If none has
  // any, a line of text takes its place.
  const clip = day?.items.find(({ mediaId }) => mediaId)?.mediaId;
  // Without a preview day nothing is drawn, even while open is true.
  if (!day) return null;
  return (
    <Sheet
      open={open}
      tall
      title={programs.dayTitle(day.day, day.title)}
      subtitle={words.previewSub}
      onClose={onClose}
    >
      <Stack>
        {clip ? <AssetVideo assetId={clip} /> : <Text>{words.previewNoClip}</Text>}
        <Card kind="list" divided>
          {day.items.map((item) => (
            <Row key={item.idx} wrap title={item.title} meta={amountOf(item) || item.note} />
          ))}
        </Card>
        {day.tip ? <Text>{day.tip}</Text> : null}
      </Stack>
    </Sheet>
  );
}
