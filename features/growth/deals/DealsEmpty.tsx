/*
 * Fills the place of the deal list when there are no rows. A bucket that is merely empty gets its
 * own text; a creator without a single deal can share the address brands write to, once the media
 * kit has brought one.
 */
import { useQuery } from '@tanstack/react-query';

import { useStrings } from '@/core/locale/useStrings';
import { mediaKitQuery } from '@/core/queries/me';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';

import type { Bucket } from './stages';

/** `none`: no brand has written at all. */
export function DealsEmpty({ stage, none }: { stage: Bucket; none: boolean }) {
  const { deals } = useStrings().growth.brand;
  const kit = useQuery(mediaKitQuery()).data;
  if (!none) return <Note icon="briefcase" text={deals.stageEmpty[stage]} />;
  const url = kit?.enquiryUrl;
  // The `!` holds because the button that calls this is drawn only with a `url`. An empty share
  // text falls back to the address, and a failed share ends silently.
  const share = () => void shareOrCopy({ message: kit?.shareText || url!, url: url! }).catch(() => undefined);
  return (
    <Note
      icon="briefcase"
      text={deals.empty}
      action={
        url ? <Button variant="mini" kitIcon="shareArrow" title={deals.sharePage} onPress={share} /> : null
      }
    />
  );
}
