/*
 * Draws a small button that pushes the work-with-me route below the given handle. The handle goes
 * into the path as it stands, so it must already fit one path segment.
 */
import { type Href, useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';

/** The creator's own page for brands. */
export function ForBrands({ handle }: { handle: string }) {
  const router = useRouter();
  const { creatorProfile: texts } = useStrings();
  return (
    <Button
      small
      variant="secondary"
      kitIcon="briefcase"
      title={texts.forBrands}
      onPress={() => router.push(`/${handle}/work-with-me` as Href)}
    />
  );
}
