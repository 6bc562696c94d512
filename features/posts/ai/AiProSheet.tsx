/*
 * Presents the Pro plan in a sheet with four fixed benefits and a footer that depends on who is
 * looking. A moderator reads whose plan it is and can just dismiss the sheet; others see the price
 * and a button to the plan page. The caller owns the open state, and every way out goes through
 * onClose.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { planQuery } from '@/core/queries/me';
import { Button } from '@/kit/buttons/Button';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { Sheet } from '@/kit/sheet/Sheet';
import { SheetList } from '@/kit/sheet/SheetList';
import { Tag } from '@/kit/marks/Tag';
import { toHref } from '@/shell/toHref';

import { useProOwner } from './useProOwner';

interface AiProSheetProps {
  open: boolean;
  /** Named where the page's address does not. */
  communityId?: string;
  onClose: () => void;
}

/** Offers the plan that pays for AI. */
export function AiProSheet({ open, communityId, onClose }: AiProSheetProps) {
  const router = useRouter();
  const words = useStrings().aiA0.states;
  const { data: plan } = useQuery(planQuery());
  // Without an id this looks at the community of the page's address, so a caller outside a
  // community page has to pass one for moderators to be recognised.
  const owner = useProOwner(communityId);
  // Asks the caller to close before navigating, so the sheet is not left open over the plan page
  // or found open on the way back.
  const seePlans = () => {
    onClose();
    router.push(toHref('/growth/plan'));
  };
  return (
    <Sheet
      open={open}
      onClose={onClose}
      closeButton={false}
      title={words.proTitle}
      titleAside={<Tag label={words.proTag} tone="gold" />}
      subtitle={owner ? words.proOf(owner) : plan && words.proSub(rupees(plan.pricePaise))}
      footer={
        <ButtonStack>
          {owner ? null : <Button title={words.seePro} onPress={seePlans} />}
          <Button variant="quiet" title={words.notNow} onPress={onClose} />
        </ButtonStack>
      }
    >
      <SheetList
        iconSize={22}
        items={[
          { key: 'voice', icon: 'sparkle', tone: 'violet', label: words.proVoice, meta: words.proVoiceMeta },
          { key: 'many', icon: 'chat', tone: 'blue', label: words.proMany, meta: words.proManyMeta },
          { key: 'auto', icon: 'zap', tone: 'gold', label: words.proAuto, meta: words.proAutoMeta },
          { key: 'fee', icon: 'percent', tone: 'green', label: words.proFee, meta: words.proFeeMeta },
        ]}
      />
    </Sheet>
  );
}
