import { useQueryClient } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { IntakeForm } from '@/contract/intake';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { showToast } from '@/kit/dialogs/showToast';
import { KitIcon } from '@/kit/icons/KitIcon';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubPageHead } from '@/shell/SubPageHead';

import type { IntakeDraft } from './answers';
import { AnswerFields } from './fields/AnswerFields';
import { sendAnswers } from './sendAnswers';
import { useAnswerDraft } from './useAnswerDraft';

interface AnswerFormProps {
  communityId: string;
  form: IntakeForm;
  /** The order of goods, or the call, that is asked about. */
  orderId?: string;
  /** The top bar. */
  top: ReactNode;
  title: string;
  word?: string;
  sendLabel: string;
  onSent: () => void;
  /** What the fields begin with. */
  last?: IntakeDraft;
  /** Where the member may leave without answering. */
  onSkip?: () => void;
}

export function AnswerForm({
  communityId,
  form,
  orderId,
  top,
  title,
  word,
  sendLabel,
  onSent,
  last,
  onSkip,
}: AnswerFormProps) {
  const { c } = useTheme();
  const texts = useStrings().intake.answer;
  const client = useQueryClient();
  const { draft, check, whyNot, fieldProps } = useAnswerDraft(form, last, orderId);
  const guard = useLeaveGuard(draft, { unsaved: Boolean(whyNot) });
  const sending = useMutation({
    mutationFn: () => sendAnswers(client, communityId, form, draft, orderId),
    onSuccess: guard.release,
    onError: (error) => showToast(error),
  });

  const send = () => {
    if (check()) sending.mutate(undefined, { onSuccess: onSent });
  };

  const bar = (
    <ButtonRow>
      {onSkip ? <Button variant="secondary" title={texts.skip} onPress={onSkip} /> : null}
      <Button
        send
        title={sendLabel}
        loading={sending.isPending || sending.isSuccess}
        whyNot={whyNot}
        onPress={send}
      />
    </ButtonRow>
  );
  return (
    <ActionScreen top={top} bar={bar}>
      <SubPageHead big title={title} purpose={word} />
      <AnswerFields {...fieldProps} />
      <View style={styles.foot}>
        <KitIcon name="lock" size={14} color={c.meta} />
        <Text style={[styles.footText, { color: c.meta }]}>{texts.whoReads}</Text>
      </View>
    </ActionScreen>
  );
}

const styles = StyleSheet.create({
  foot: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 14, marginHorizontal: 12 },
  footText: { ...typeStyle('metaTight'), flex: 1 },
});
