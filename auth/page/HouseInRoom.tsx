import { useWindowDimensions } from 'react-native';

import { CommunityHouse } from './CommunityHouse';

const LARGEST = 44;
/** Smaller than this its drawings say nothing. */
const SMALLEST = 22;
/** The house's height in tiles, with the gaps between them. */
const TILES_HIGH = 5.8;

/** The house in the height that the rest of a phone's page leaves, or not at all. */
export function HouseInRoom({ rest }: { rest: number }) {
  const { height } = useWindowDimensions();
  const tile = Math.min(LARGEST, Math.floor((height - rest) / TILES_HIGH));
  return tile >= SMALLEST ? <CommunityHouse tile={tile} /> : null;
}
