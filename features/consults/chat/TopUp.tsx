/*
 * Offers up to three credit packs while a chat runs and sends the member to the purchase page with
 * a way back into the same chat. The open sheet is a component of its own, so the packs are
 * queried on opening and a choice is forgotten on closing. Both footer actions close the sheet
 * before they do anything else.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';

import type { ConsultSession } from '@/contract/consults';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { creditPacksQuery } from '@/core/queries/creditPacks';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { Sheet } from '@/kit/sheet/Sheet';
import { ListState } from '@/kit/states/ListState';
import { toHref } from '@/shell/toHref';

import { firstName } from '../consultWords';

interface TopUpProps {
  open: boolean;
  communityId: string;
  s: ConsultSession;
  /** How long the credits still last. */
  seconds: number;
  onClose: () => void;
  onEnd: () => void;
}

/** More credits for the chat that runs. The way back from the payment leads into it again. */
export const TopUp = ({ open, ...chat }: TopUpProps) => (open ? <OpenTopUp {...chat} /> : null);

function OpenTopUp({ communityId, s, seconds, onClose, onEnd }: Omit<TopUpProps, 'open'>) {
  const router = useRouter();
  const { consult } = useStrings().nicheA;
  const query = useQuery(creditPacksQuery());
  const packs = (query.data ?? []).slice(0, 3);
  const [pickedId, setPickedId] = useState<string | null>(null);
  // Before a choice the second pack is marked, or the first if there is just one. A picked id that
  // is no longer in the list falls back the same way, and with no packs nothing is chosen and the
  // buy button is disabled.
  const chosen = packs.find(({ productId }) => productId === pickedId) ?? packs[1] ?? packs[0];
  // Rounds down so that no unfinished minute is promised: 250 credits at 20 a minute make 12, not
  // 12.5. A rate of 0 gives 0 instead of a division by zero.
  const minutesOf = (credits: number) =>
    s.creditsPerMinute > 0 ? Math.floor(credits / s.creditsPerMinute) : 0;

  function buy() {
    if (!chosen) return;
    onClose();
    // Encoded because the path travels as a query value; its slashes must not be read as part of
    // the outer address.
    const returnTo = encodeURIComponent(`/community/${communityId}/consult/${s.id}`);
    router.push(toHref(`/(app)/buy/${chosen.productId}?credits=1&returnTo=${returnTo}`));
  }
  function end() {
    onClose();
    onEnd();
  }
  return (
    <Sheet
      open
      onClose={onClose}
      title={consult.topUpTitle}
      subtitle={consult.topUpBody(Math.floor(seconds), firstName(s.creator.name))}
      footer={
        <ButtonRow>
          <Button variant="quiet" title={consult.endChat} onPress={end} />
          <Button
            title={consult.addAmount(chosen ? rupees(chosen.pricePaise) : '')}
            disabled={!chosen}
            onPress={buy}
          />
        </ButtonRow>
      }
    >
      {packs.length > 0 ? (
        <ChooseOne>
          {packs.map(({ productId, pricePaise, credits, freeCredits }) => (
            <Option
              key={productId}
              title={rupees(pricePaise)}
              meta={consult.moreMinutes(minutesOf(credits + freeCredits))}
              on={productId === chosen?.productId}
              onPress={() => setPickedId(productId)}
            />
          ))}
        </ChooseOne>
      ) : (
        <ListState query={query} tight />
      )}
    </Sheet>
  );
}
