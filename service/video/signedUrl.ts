import { assetView } from '../uploads/assetContent';
import { assetBy } from '../uploads/storedAssets';
import type { World } from '../world/World';

/** An address that a player can open without signing in. */
export function signedUrl(world: World, assetId: string | null, origin: string) {
  const asset = assetId ? assetBy(world, assetId) : undefined;
  return asset && assetView(world, asset, origin).downloadUrl;
}
