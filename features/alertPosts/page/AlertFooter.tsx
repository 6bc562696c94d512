import type { AlertPost } from '@/contract/alertPosts';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { useWideKind } from '@/kit/layout/windowKind';

import type { AlertActionSet } from '../useAlertActions';

interface AlertFooterProps {
  alert: AlertPost;
  /** Its last day has passed: whoever applied in time can still say so. */
  isOver?: boolean;
  /** For those who may post alerts here. */
  staff: boolean;
  act: AlertActionSet;
  onDealMenu?: () => void;
}

/** A market note is closed by its result, and a closed alert by nothing. */
export const hasFooter = ({ kind, state }: AlertPost) => state === 'open' && kind !== 'market_note';

export function AlertFooter({ alert, isOver = false, staff, act, onDealMenu }: AlertFooterProps) {
  const { alertPosts: words, nicheA } = useStrings();
  // There the narrower one has no room for its words, and the two would stack.
  const isPhone = useWideKind() === 'phone';
  const { kind, applied } = alert;
  if (!hasFooter(alert)) return null;
  const go = (
    <Button
      key="go"
      icon="external-link"
      iconAfter
      title={kind === 'deal' ? words.getDeal : words.apply}
      loading={act.go.isPending}
      onPress={act.go.mutate}
    />
  );
  if (staff)
    return (
      <ButtonRow>
        {kind === 'deal' && onDealMenu ? (
          <Button variant="secondary" title={nicheA.alertForm.yourDeal} onPress={onDealMenu} />
        ) : (
          <Button
            variant="secondary"
            kitIcon="lock"
            title={words.closeNow}
            loading={act.close.isPending}
            onPress={act.confirmClose}
          />
        )}
        {go}
      </ButtonRow>
    );
  if (kind === 'deal') return go;
  return (
    <ButtonRow shares={isPhone ? undefined : [1, 1.4]}>
      <Button
        variant="secondary"
        icon={applied ? 'check-circle' : 'check'}
        title={applied ? words.iApplied : words.markApplied}
        loading={act.applied.isPending}
        onPress={act.applied.mutate}
      />
      {isOver ? null : go}
    </ButtonRow>
  );
}
