/*
 * Lets a creator pick between the free plan and Pro, with the fee and storage of each, and offers
 * a way to get in touch below. It pays for nothing: the pick goes up to the page, whose footer
 * acts on it.
 */
import { useRouter } from 'expo-router';

import type { CreatorPlan } from '@/contract/plans';
import { wholeRupees } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';

import { SUPPORT_HREF } from '../CustomPlans';
import { feePct, storageText } from '../planFigures';

/**
 * The page's footer turns 'pro' into the button that pays and 'free' into the one that goes back.
 */
export type PickedPlan = 'free' | 'pro';

interface FreeChoiceProps {
  plan: CreatorPlan;
  picked: PickedPlan;
  onPick: (picked: PickedPlan) => void;
  /**
   * Both fees are in basis points, so 250 reads 2.5%. A fee left out counts as 0 and reads 0%.
   */
  freeFee?: number;
  proFee?: number;
}

/**
 * Holds no choice of its own. A press only calls onPick, and the mark moves when the parent passes
 * the new value back.
 */
export function FreeChoice({ plan, picked, onPick, freeFee = 0, proFee = 0 }: FreeChoiceProps) {
  const router = useRouter();
  const texts = useStrings().manageTab.myPlan;
  const { free, pro } = plan.chatMediaBytes;
  return (
    <Stack>
      <ChooseOne>
        <Option
          title={texts.freeCurrent}
          meta={texts.freeMeta(feePct(freeFee), storageText(free))}
          on={picked === 'free'}
          onPress={() => onPick('free')}
        />
        <Option
          title={texts.pro(wholeRupees(plan.pricePaise))}
          meta={texts.proMeta(feePct(proFee), storageText(pro))}
          on={picked === 'pro'}
          onPress={() => onPick('pro')}
        />
      </ChooseOne>
      <Card kind="list">
        <Row
          leading={<KitTile icon="users" tone="blue" round soft />}
          title={texts.branded}
          meta={texts.brandedMeta}
          wrap
          right={<Button variant="mini" title={texts.talk} onPress={() => router.push(SUPPORT_HREF)} />}
        />
      </Card>
    </Stack>
  );
}
