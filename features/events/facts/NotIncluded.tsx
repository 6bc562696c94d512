import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';

import { notIncludedLine } from './factWords';

export function NotIncludedRow({ items }: { items: readonly string[] }) {
  const { eventsMore } = useStrings();
  if (items.length === 0) return null;
  return (
    <Row
      wrap
      leading={<KitTile icon="x" tone="red" />}
      title={eventsMore.notIncluded}
      meta={notIncludedLine(items)}
    />
  );
}

export const NotIncluded = ({ items }: { items: readonly string[] }) =>
  items.length === 0 ? null : (
    <Card kind="list">
      <NotIncludedRow items={items} />
    </Card>
  );
