import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { KitTile } from '@/kit/cards/KitTile';
import { showToast } from '@/kit/dialogs/showToast';
import { Row } from '@/kit/rows/Row';

import { openDirections } from '../passes/openDirections';

export function PlaceRow({ place }: { place: string }) {
  const words = useStrings().events.ticket;
  const open = async () => {
    if (!(await openDirections(place))) showToast(words.noMaps, { tone: 'failed' });
  };
  return (
    <Row
      wrap
      leading={<KitTile icon="mappin" tone="teal" />}
      title={place}
      right={<Button variant="mini" title={words.directions} onPress={() => void open()} />}
    />
  );
}
