import { useStrings } from '@/core/locale/useStrings';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';

interface PracticeRowProps {
  /** Of a test that one never took. */
  isFirst?: boolean;
  onPress: () => void;
}

/** Takes a test without a rank. */
export function PracticeRow({ isFirst = false, onPress }: PracticeRowProps) {
  const { title, firstTitle, line } = useStrings().tests.practice;
  return (
    <Row
      chevron
      leading={<KitTile icon="repeat" tone="violet" />}
      title={isFirst ? firstTitle : title}
      meta={line}
      onPress={onPress}
    />
  );
}
