/*
 * Lists the payments made for the plan, each with its period, its amount and how it was paid. The
 * rows keep the order of the list they are given.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import type { PlanPayment } from '@/contract/plans';
import { wholeRupees } from '@/core/format/money';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { IoMark } from '@/kit/marks/IoMark';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { asStackLabel } from '@/kit/page/stackLabels';
import { Row } from '@/kit/rows/Row';
import { toHref } from '@/shell/toHref';

import { planDay } from './planFigures';

export const PlanPayments = asStackLabel(function PlanPayments({
  payments,
}: {
  payments: readonly PlanPayment[];
}) {
  const router = useRouter();
  const { growth, manageTab } = useStrings();
  const texts = manageTab.planState;
  // Drops the section label along with the card, so callers can place this without checking for
  // payments first.
  if (payments.length === 0) return null;
  // A mandate payment gets the repeat icon and the automatic wording, any other source the receipt
  // icon and the wording for paying by hand. The invoice button appears only once there is an
  // invoice number, yet its route is built from the order id, not from that number.
  return (
    <View>
      <SectionLabel text={texts.payments} />
      <Card kind="list" divided>
        {payments.map(({ id, source, periodStart, periodEnd, amountPaise, invoiceNumber, orderId }) => (
          <Row
            key={id}
            leading={<IoMark dir="out" icon={source === 'mandate' ? 'repeat' : 'receipt'} />}
            title={texts.period(planDay(periodStart), planDay(periodEnd))}
            meta={(source === 'mandate' ? texts.paidAuto : texts.paidHand)(wholeRupees(amountPaise))}
            right={
              invoiceNumber ? (
                <Button
                  variant="mini"
                  title={growth.plan.invoice}
                  onPress={() => router.push(toHref(`/invoices/${orderId}`))}
                />
              ) : undefined
            }
          />
        ))}
      </Card>
    </View>
  );
});
