/*
 * Shows a card with one row that pushes the enquiry route of a community when pressed. The id goes
 * into the path, while `name` is used just for the wording of the row's `meta` line.
 */
import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';
import { toHref } from '@/shell/toHref';

/** The way for members who work for a brand. */
export function ForBrandsRow({ communityId, name }: { communityId: string; name: string }) {
  const router = useRouter();
  const words = useStrings().growth.enquiry;
  return (
    <Card kind="list">
      <Row
        chevron
        leading={<KitTile icon="briefcase" />}
        title={words.forBrands}
        meta={words.forBrandsLine(name)}
        onPress={() => router.push(toHref(`/community/${communityId}/enquiry`))}
      />
    </Card>
  );
}
