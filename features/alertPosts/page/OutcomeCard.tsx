/*
 * Lets staff record how a market note ended, whether the note is still open, closed without a
 * result, or already has one to be corrected. The chosen result and, for an exit, the typed price
 * are kept in local state until the button sends them through the shared close action. All three
 * cases use that one call and differ only in its fields and the wording around it.
 */
import { useState } from 'react';

import type { AlertOutcome, AlertPost } from '@/contract/alertPosts';
import { useStrings } from '@/core/locale/useStrings';
import { parseLevel } from '@/core/posts/typedLevels';
import { Button } from '@/kit/buttons/Button';
import { ToolChips } from '@/kit/choices/ToolChips';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import type { AlertActionSet } from '../useAlertActions';

const RESULTS: readonly AlertOutcome['result'][] = ['target_hit', 'stop_hit', 'exited'];

/** Ends a market note with its result, or corrects that. */
export function OutcomeCard({ alert, act }: { alert: AlertPost; act: AlertActionSet }) {
  const { c } = useTheme();
  const words = useStrings().alertPosts;
  // The outcome recorded so far, if any. It is sent along with the new one as what is being
  // replaced. The chips do not start from it, so a correction needs a fresh choice.
  const instead = alert.outcome;
  const [result, setResult] = useState<AlertOutcome['result'] | null>(null);
  const [price, setPrice] = useState('');
  const isClosed = alert.state === 'closed';
  // Text that cannot be read as a level counts as 0, which the check below rejects. So 'exited'
  // needs a price above 0, while 'target_hit' and 'stop_hit' are ready at once.
  const exitPrice = parseLevel(price) ?? 0;
  const isReady = result !== null && (result !== 'exited' || exitPrice > 0);
  // Spreading false adds nothing, so unused fields are absent from the request. An exit at 24410
  // on a note without an outcome sends just result and exitPrice. A price typed before switching
  // to another result stays in state but is not sent.
  const save = () =>
    result &&
    act.close.mutate({ result, ...(result === 'exited' && { exitPrice }), ...(instead && { instead }) });
  return (
    <FormCard title={words.howEnded} footer={words.howEndedFoot}>
      <FormRow label={words.result}>
        <ToolChips
          variant="radio"
          options={RESULTS.map((key) => ({ key, label: words.outcomes[key] }))}
          isOn={(key) => key === result}
          onPick={setResult}
        />
      </FormRow>
      {result === 'exited' ? (
        <FormRow label={words.exitPrice}>
          <RowInput
            aria-label={words.exitPrice}
            keyboardType="decimal-pad"
            placeholder="24,410"
            value={price}
            onChangeText={setPrice}
            maxLength={14}
          />
        </FormRow>
      ) : null}
      {instead ? null : (
        <Text style={[typeStyle('meta'), { color: c.meta }]}>
          {isClosed ? words.closedAwaitingResult : words.closeWithResultHint}
        </Text>
      )}
      <Button
        kitIcon="lock"
        title={isClosed ? words.saveResult : words.closeWithResult}
        disabled={!isReady}
        loading={act.close.isPending}
        onPress={save}
      />
    </FormCard>
  );
}
