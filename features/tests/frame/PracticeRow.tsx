import { useStrings } from '@/core/locale/useStrings';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';

/** Takes a test again, without a rank. */
export function PracticeRow({ onPress }: { onPress: () => void }) {
  const { title, line } = useStrings().tests.practice;
  return (
    <Row
      chevron
      leading={<KitTile icon="repeat" tone="violet" />}
      title={title}
      meta={line}
      onPress={onPress}
    />
  );
}
