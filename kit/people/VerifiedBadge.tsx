/*
 * Draws the seal path in a fixed blue and gives it a translated label for screen readers.
 */
import { useStrings } from '@/core/locale/useStrings';

import { MarkPath } from '../marks/MarkPath';
import { SEAL } from '../marks/seal';

/**
 * Does not follow the theme or the community's colour.
 */
export const VERIFIED_BLUE = '#2F80ED';

/** The seal beside verified people and communities. */
export function VerifiedBadge({ size = 16 }: { size?: number }) {
  const { verified } = useStrings().common;
  return <MarkPath path={SEAL} size={size} color={VERIFIED_BLUE} accessibilityLabel={verified} />;
}
