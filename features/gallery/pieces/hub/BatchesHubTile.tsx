/*
 * Turns the state of the batches tile into a hub card, or into nothing when show is false. The
 * hook is imported just for its return type, so the parent calls it and passes the result in.
 */
import { useStrings } from '@/core/locale/useStrings';
import { CardWords, HubCard } from '@/features/hub/cards/HubCard';
import { RichTile } from '@/features/hub/cards/RichTile';
import { useBatchesHubTile } from '@/features/hub/tiles/useBatchesHubTile';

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
