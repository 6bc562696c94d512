/*
 * Lets a member rate a report with stars and a note, which may stay empty. An earlier rating fills
 * the form, so the same page gives a rating and changes one. Going back and the button for later
 * both pass the leave guard, while a successful send stores the returned order, releases the guard
 * and calls onDone.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { ReportOrder } from '@/contract/consults';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { StarPicker } from '@/kit/choices/StarPicker';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { RowInput } from '@/kit/fields/RowInput';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { rateReport, showReportOrder } from './reportCalls';
import { ReportFrame } from './ReportFrame';
import { useCreatorName } from './useCreatorName';

interface RateReportProps {
  communityId: string;
  o: ReportOrder;
  /**
   * Called when the rating was sent and also when it was put off, so it is no sign that a rating
   * exists.
   */
  onDone: () => void;
}

export function RateReport({ communityId, o, onDone }: RateReportProps) {
  const { c } = useTheme();
  const client = useQueryClient();
  const words = useStrings().nicheA.consult.report;
  const { short } = useCreatorName(communityId);
  // 0 means that no star is picked yet, and keeps the send button disabled.
  const [stars, setStars] = useState(o.rating?.stars ?? 0);
  const [note, setNote] = useState(o.rating?.note ?? '');
  // Trimmed, so that a few spaces typed into the note do not count as something to lose.
  const guard = useLeaveGuard([stars, note.trim()]);
  const later = () => guard.leave(onDone);
  const send = useMutation({
    mutationFn: () => rateReport(communityId, o.id, stars, note),
    onSuccess(order) {
      showReportOrder(client, communityId, order);
      showToast(words.thanks, { icon: 'check' });
      // Has to come before onDone: the stars and the note still differ from their first values,
      // and the guard would hold on to them.
      guard.release();
      onDone();
    },
    // The form keeps its stars and note, so the same rating can be sent again.
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  return (
    <ReportFrame
      o={o}
      onBack={later}
      bar={
        <ButtonRow>
          <Button variant="secondary" title={words.later} onPress={later} />
          <Button
            title={words.sendRating}
            disabled={stars === 0}
            loading={send.isPending}
            onPress={() => send.mutate()}
          />
        </ButtonRow>
      }
    >
      <Card style={{ alignItems: 'center', gap: 14, paddingVertical: 24 }}>
        <Text role="heading" style={[typeStyle('title'), { color: c.ink, textAlign: 'center' }]}>
          {words.rateTitle(short)}
        </Text>
        <StarPicker value={stars} onRate={setStars} />
      </Card>
      <FormCard>
        <RowInput label={words.rateNote} value={note} onChangeText={setNote} maxLength={1000} multiline />
      </FormCard>
    </ReportFrame>
  );
}
