/*
 * Lets a viewer give credits to the creator, with a message if wanted. The balance is read while
 * the sheet is open, and both it and the server's refusal can turn the send button into one that
 * leads to buying credits. A sent tip closes the sheet, marks the session and the balance as stale
 * and shows a thank-you; a failed one leaves the sheet open with its text in place.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { LiveSession } from '@/contract/live';
import { ApiError } from '@/core/api/ApiError';
import { useErrorText } from '@/core/api/useErrorText';
import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { liveSessionQuery } from '@/core/queries/live';
import { creditsQuery } from '@/core/queries/me';
import { useMutation } from '@/core/writes/useMutation';
import { showAlert } from '@/device/alert';
import { Button } from '@/kit/buttons/Button';
import { ToolChips } from '@/kit/choices/ToolChips';
import { RowInput } from '@/kit/fields/RowInput';
import { Stack } from '@/kit/page/Stack';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { toHref } from '@/shell/toHref';

import { sendTip } from './liveCalls';

const CHOICES = [10, 20, 50, 100, 200];

interface TipSheetProps {
  session: LiveSession;
  open: boolean;
  onClose: () => void;
}

/** Credits for the creator, with a few words if one likes. */
export function TipSheet({ session, open, onClose }: TipSheetProps) {
  const client = useQueryClient();
  const router = useRouter();
  const { reels, common } = useStrings();
  const words = reels.session;
  const errorText = useErrorText();
  const creator = useMine(session.communityId)?.creatorName ?? undefined;
  // Has to be one of CHOICES, or the sheet opens with no chip lit.
  const [credits, setCredits] = useState(20);
  const [message, setMessage] = useState('');
  // Not asked for until the sheet opens. With staleTime 0 each opening asks again, even if a
  // balance is cached.
  const wallet = useQuery({ ...creditsQuery(), enabled: open, staleTime: 0 });
  // Returns the amount that was sent, so the thank-you names it correctly even if another chip was
  // picked in the meantime.
  const tip = useMutation({
    async mutationFn() {
      await sendTip(client, session.id, credits, message);
      return credits;
    },
    onSuccess(sent) {
      onClose();
      // Cleared only on success, so a failed tip keeps its message for the next try.
      setMessage('');
      for (const queryKey of [liveSessionQuery(session.id).queryKey, creditsQuery().queryKey])
        void client.invalidateQueries({ queryKey });
      showAlert(words.tipTitle, words.tipped(sent), [{ text: common.done }]);
    },
    // The balance may have changed since the sheet opened; a fresh one lets isLow judge again.
    onError: () => void wallet.refetch(),
  });
  const balance = wallet.data?.balance;
  // A balance of 30 is low for 50 but not for 20, and an equal balance is enough. While the
  // balance is unknown, sending stays possible and the server decides; its credits.low answer then
  // counts the same.
  const isLow =
    (balance !== undefined && balance < credits) ||
    (tip.error instanceof ApiError && tip.error.code === 'credits.low');
  const addCredits = () => {
    onClose();
    router.push(toHref('/credits'));
  };
  return (
    <Sheet
      open={open}
      title={words.tip}
      subtitle={creator && words.tipLine(creator)}
      onClose={onClose}
      footer={
        isLow ? (
          <Button title={words.addCredits} onPress={addCredits} />
        ) : (
          <Button send title={words.tipSend(credits)} loading={tip.isPending} onPress={() => tip.mutate()} />
        )
      }
    >
      <Stack>
        <ToolChips
          variant="radio"
          options={CHOICES.map((each) => ({ key: String(each), label: String(each) }))}
          isOn={(key) => Number(key) === credits}
          onPick={(key) => {
            // Without the reset, an old credits.low would keep isLow true. If 50 was refused at a
            // balance of 30, picking 20 has to bring the send button back.
            tip.reset();
            setCredits(Number(key));
          }}
        />
        <RowInput
          aria-label={words.tipMessage}
          placeholder={words.tipMessage}
          value={message}
          onChangeText={setMessage}
          maxLength={200}
        />
        {tip.error && !isLow ? (
          <Text role="alert" variant="m" tone="danger">
            {errorText(tip.error)}
          </Text>
        ) : balance === undefined ? null : (
          <Text variant="m">{isLow ? words.low : words.balance(balance)}</Text>
        )}
      </Stack>
    </Sheet>
  );
}
