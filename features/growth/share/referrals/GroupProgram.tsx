/*
 * Edits the credits of one group in a sheet and saves them as that group's terms. The fields start
 * from the merged terms of the programs, are kept as text while being typed, and become numbers on
 * saving. The save gets both the terms as opened and the terms as typed. The sheet closes once the
 * save succeeds, and a failure leaves it open with the error under the fields.
 */
import { useState } from 'react';
import { View } from 'react-native';

import type { Group } from '@/contract/group';
import type { ReferralProgram } from '@/contract/referrals';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { digitsOnly, toCount } from '@/kit/fields/digits';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';

import { mergedTerms } from './referralPrograms';
import { useSaveProgram } from './useSaveProgram';

interface GroupProgramProps {
  communityId: string;
  /**
   * Undefined keeps the sheet closed.
   */
  group: Group | undefined;
  programs: readonly ReferralProgram[];
  onClose: () => void;
}

/** A group's own credits. Its days, its cap and its end are those of the community until it has some. */
export function GroupProgram({ communityId, group, programs, onClose }: GroupProgramProps) {
  const explain = useErrorText();
  const words = useStrings().referrals;
  const save = useSaveProgram(communityId);
  const groupId = group?.id ?? null;
  // Taken once, on mount, so that a later read of the programs does not shift what the typed
  // values are held against. Another group therefore needs a fresh mount.
  const [opened] = useState(() => mergedTerms(programs, { groupId }));
  const [enabled, setEnabled] = useState(opened.enabled);
  // Held as text, so a field can be empty while someone types.
  const [typed, setTyped] = useState({
    joinRewardCredits: String(opened.joinRewardCredits),
    purchaseRewardCredits: String(opened.purchaseRewardCredits),
    refereeCredits: String(opened.refereeCredits),
  });
  // Digits alone get through, four at most, so the highest value is 9999.
  const field = (name: keyof typeof typed, label: string) => (
    <FormRow label={label}>
      <RowInput
        aria-label={label}
        inputMode="numeric"
        value={typed[name]}
        onChangeText={(text) => setTyped({ ...typed, [name]: digitsOnly(text) })}
        maxLength={4}
      />
    </FormRow>
  );
  // The opened terms are spread first, so the days, the cap and the end, which have no field here,
  // go along unchanged. A field that toCount finds no number in is saved as 0.
  const send = () =>
    save.mutate(
      {
        opened,
        typed: {
          ...opened,
          enabled,
          joinRewardCredits: toCount(typed.joinRewardCredits) ?? 0,
          purchaseRewardCredits: toCount(typed.purchaseRewardCredits) ?? 0,
          refereeCredits: toCount(typed.refereeCredits) ?? 0,
        },
      },
      { onSuccess: onClose },
    );
  return (
    <Sheet
      open={!!group}
      tall
      onClose={onClose}
      title={group?.name ?? ''}
      footer={<Button title={words.save} loading={save.isPending} onPress={send} />}
    >
      <View style={{ gap: 12, paddingBottom: 16 }}>
        <FormCard>
          <SwitchRow title={words.reward} on={enabled} onChange={setEnabled} />
          {field('joinRewardCredits', words.join)}
          {field('purchaseRewardCredits', words.buy)}
          {field('refereeCredits', words.welcome)}
        </FormCard>
        {save.error ? <Text tone="danger">{explain(save.error)}</Text> : null}
      </View>
    </Sheet>
  );
}
