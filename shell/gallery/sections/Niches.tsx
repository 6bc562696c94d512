import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';

import { ActionRows } from '../pieces/create/ActionRows';
import { KIND_ICONS } from '../../create/createKinds';
import { KindTiles } from '../pieces/create/KindTiles';
import { NicheCreateTiles } from '../../create/NicheCreateTiles';
import { TileGrid } from '../pieces/create/TileGrid';

const nothing = () => undefined;

function Samples() {
  const { kinds } = useStrings().manageTab.createSheet;
  const tiles = (['post', 'poll', 'course', 'event'] as const).map((kind) => ({
    key: kind,
    kind,
    kit: KIND_ICONS[kind],
    label: kinds[kind],
    onPress: nothing,
  }));
  return (
    <>
      <NicheCreateTiles communityId="" niche="cooking" onClose={nothing} />
      <NicheCreateTiles communityId="" niche="fitness" onClose={nothing} />
      <Sample label="Kinds, small tiles and rows">
        <KindTiles tiles={tiles} />
        <TileGrid tiles={tiles} />
        <Card>
          <ActionRows tiles={tiles} />
        </Card>
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'Niche create menu', Samples };
