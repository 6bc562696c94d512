/*
 * Lets the creator set a deal to any stage, forward or back, with a reason if it is declined. The
 * choice stays in local state until the button hands it to `onSave`, and closing goes through the
 * leave guard. The state is taken from the deal at mount only, so a sheet that stayed mounted
 * would open with an old choice.
 */
import { useState } from 'react';
import { View } from 'react-native';

import type { BrandDealStage, BrandEnquiry } from '@/contract/brands';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Sheet } from '@/kit/sheet/Sheet';

import { STAGES } from './stages';

interface StageSheetProps {
  open: boolean;
  onClose: () => void;
  e: BrandEnquiry;
  busy: boolean;
  onSave: (stage: BrandDealStage, reason: string | null) => void;
}

/** Puts a deal into any stage. Mounted anew at each opening. */
export function StageSheet({ open, onClose, e, busy, onSave }: StageSheetProps) {
  const words = useStrings().work.brandDeals;
  // Fixed at mount, so the button compares with the stage the creator saw, even if `e` changes
  // while the sheet is open.
  const [opened] = useState(e.status);
  const [stage, setStage] = useState(e.status);
  const [reason, setReason] = useState('');
  // The guard is given the reason alone, the one thing typed here.
  const guard = useLeaveGuard(reason);
  const isDeclined = stage === 'declined';
  // A reason counts only with 'declined': '  price ' gives 'price' there and null under 'live',
  // though the text stays in state if the creator switches back. Spaces alone give null. A reason
  // also lets a deal that was already declined be saved again, which the button otherwise refuses
  // for an unchanged stage.
  const why = (isDeclined && reason.trim()) || null;
  return (
    <Sheet
      open={open}
      title={words.stageTitle}
      subtitle={words.stageSub}
      onClose={() => guard.leave(onClose)}
    >
      <View style={{ gap: 12 }}>
        <ChooseOne>
          {STAGES.map((key) => (
            <Option
              key={key}
              title={words.lane[key]}
              meta={words.stageMeans[key]}
              on={key === stage}
              onPress={() => setStage(key)}
            />
          ))}
        </ChooseOne>
        {isDeclined ? (
          <FormCard>
            <FormRow focus label={words.reason}>
              <RowInput
                aria-label={words.reason}
                value={reason}
                onChangeText={setReason}
                maxLength={300}
                style={{ fontWeight: '600' }}
              />
            </FormRow>
          </FormCard>
        ) : null}
        <Button
          title={words.saveStage}
          loading={busy}
          disabled={stage === opened && !why}
          onPress={() => onSave(stage, why)}
        />
      </View>
    </Sheet>
  );
}
