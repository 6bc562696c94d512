import { useQuery } from '@tanstack/react-query';

import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { visibilityQuery } from '@/core/queries/whatsOn';
import { FormCard } from '@/kit/fields/FormCard';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';

import { reportSaveFailure } from './saveNotes';
import { useSetVisibility } from './useSetVisibility';

interface WhatsOnSwitchProps {
  communityId: string;
  /** As in the item's key in what's on. */
  kind: string;
  id: string;
}

/** Whether people find an item in what's on. Drafts and what is over are not listed there, and have no switch. */
export function WhatsOnSwitch({ communityId, kind, id }: WhatsOnSwitchProps) {
  const { whatsOnSwitch: words, forms } = useStrings();
  const mayShow = useMay(communityId)('products.manage');
  const item = useQuery({ ...visibilityQuery(kind, id), enabled: mayShow }).data;
  const setShown = useSetVisibility(kind, id);
  if (!mayShow || !item?.listed) return null;
  return (
    <FormCard>
      <SwitchFormRow
        label={words.label}
        value={item.shown ? words.shown : words.hidden}
        on={item.shown}
        onToggle={(shown) => setShown.mutate(shown, { onError: (error) => reportSaveFailure(error, forms) })}
      />
    </FormCard>
  );
}
