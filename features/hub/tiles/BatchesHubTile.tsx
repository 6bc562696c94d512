/*
 * Draws the batches tile from the state its caller got out of useBatchesHubTile; it gives nothing
 * while show is false, and mutes the picture at a count of zero.
 */
import { useStrings } from '@/core/locale/useStrings';

import { CardWords, HubCard } from '../cards/HubCard';
import { RichTile } from '../cards/RichTile';
import { useBatchesHubTile } from './useBatchesHubTile';

export function BatchesHubTile({ tile }: { tile: ReturnType<typeof useBatchesHubTile> }) {
  const label = useStrings().hub.tiles.batches;
  if (!tile.show) return null;
  return (
    <HubCard label={`${label}, ${tile.line}`} onPress={tile.open}>
      <RichTile kind="batches" muted={tile.count === 0} />
      <CardWords title={label} line={tile.line} />
    </HubCard>
  );
}
