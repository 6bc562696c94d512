import { GradientTile } from '../../recipe/GradientTile';

/** Stands where an item has no picture. */
export const Art = GradientTile;
