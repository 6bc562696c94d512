import { useStrings } from '@/core/locale/useStrings';

import { cleanCrumb } from './cleanCrumb';
import { useLastPlace } from '../layout/lastPlace';

/** The crumb under a title. Who came from the studio reads where in the studio a page sits. */
export function useEntryCrumb(subtitle: string | null | undefined) {
  const { commerce, studio } = useStrings();
  const fromStudio = useLastPlace(({ place }) => place === 'studio');
  const prefix = commerce.hubCrumb('');
  return cleanCrumb(
    fromStudio && subtitle?.startsWith(prefix) ? studio.crumb(subtitle.slice(prefix.length)) : subtitle,
  );
}
