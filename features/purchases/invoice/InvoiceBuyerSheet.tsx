/*
 * Edits the business named on an order's invoice. Both fields live in local state until they pass
 * the checks, then one mutation sends them; success refreshes the orders, shows a toast and closes
 * the sheet, while a failure stays inside it as a red note. Removing the business uses the same
 * mutation but goes around the checks.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { Order } from '@/contract/orders';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { cleanGstin, gstinLooksRight } from '@/core/format/gstin';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { readOrdersAgain } from '@/features/market/orders/readOrdersAgain';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Note } from '@/kit/cards/Note';
import { showToast } from '@/kit/dialogs/showToast';
import { TextField } from '@/kit/fields/TextField';
import { Stack } from '@/kit/page/Stack';
import { Sheet } from '@/kit/sheet/Sheet';

interface InvoiceBuyerSheetProps {
  order: Order;
  communityId: string;
  onClose: () => void;
}

/** Puts a business on the invoice, or takes it off. */
export function InvoiceBuyerSheet({ order, communityId, onClose }: InvoiceBuyerSheetProps) {
  const client = useQueryClient();
  const texts = useStrings().orders.invoice;
  const explain = useErrorText();
  // Read from the order on mount only, so a refresh of the order does not overwrite what is being
  // typed.
  const [gstin, setGstin] = useState(order.invoiceBuyer?.gstin ?? '');
  const [company, setCompany] = useState(order.invoiceBuyer?.company ?? '');
  // Holds back the field errors until the first attempt to save, so an untouched form does not
  // open in red.
  const [wasTried, setWasTried] = useState(false);
  const save = useMutation({
    mutationFn: (body: { gstin: string; company: string }) =>
      answerOf(
        api.POST('/v1/communities/{communityId}/market/orders/{orderId}/invoice-buyer', {
          params: { path: { communityId, orderId: order.id } },
          body,
        }),
      ),
    onSuccess() {
      readOrdersAgain(client);
      showToast(texts.gstSaved);
      onClose();
    },
  });
  // Each error is either false or the text to show, worked out anew on every render. The field
  // keeps the text as typed; cleaning happens only when it is sent.
  const gstinError = !gstinLooksRight(gstin) && texts.gstinWrong;
  // A name made of spaces alone counts as missing.
  const companyError = !company.trim() && texts.companyMissing;
  // The keyboard's submit key in the company field also ends up here, without passing the button.
  // The pending test therefore has to be in this function to stop a second request.
  function submit() {
    setWasTried(true);
    if (!gstinError && !companyError && !save.isPending)
      save.mutate({ gstin: cleanGstin(gstin), company: company.trim() });
  }
  return (
    <Sheet
      open
      title={texts.addGst}
      onClose={onClose}
      footer={
        <ButtonRow>
          {order.invoiceBuyer ? (
            <Button
              variant="secondary"
              title={texts.removeGst}
              disabled={save.isPending}
              onPress={() => save.mutate({ gstin: '', company: '' })}
            />
          ) : null}
          <Button title={texts.saveGst} loading={save.isPending} onPress={submit} />
        </ButtonRow>
      }
    >
      <Stack>
        <TextField
          label={texts.gstin}
          hint={texts.gstSoon}
          value={gstin}
          onChangeText={setGstin}
          autoCapitalize="characters"
          autoCorrect={false}
          maxLength={20}
          error={wasTried && gstinError}
        />
        <TextField
          label={texts.company}
          value={company}
          onChangeText={setCompany}
          maxLength={100}
          onSubmitEditing={submit}
          error={wasTried && companyError}
        />
        {save.error ? <Note tone="red" kitIcon="alert" text={explain(save.error)} /> : null}
      </Stack>
    </Sheet>
  );
}
