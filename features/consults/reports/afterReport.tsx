/*
 * Offers a buyer the next steps around a report: order it again, write to the creator, or book a
 * call. The parts are separate, and each draws nothing when useMine finds no entry for the
 * community, so pages can place them without a check of their own. Every press ends in a router
 * push to a path built from the community's id. Only MoreWays loads data of its own, to learn
 * whether calls and chats are on offer.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { ReportOrder } from '@/contract/consults';
import { useMine } from '@/core/communities/useMine';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { consultSettingsQuery } from '@/core/queries/consults';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Row } from '@/kit/rows/Row';
import { toHref } from '@/shell/toHref';

import { useCreatorName } from './useCreatorName';

interface OrderAgainProps {
  communityId: string;
  typeId: string;
  variant?: 'secondary';
}

/** Not for whoever is out of the community. */
export function OrderAgain({ communityId, typeId, variant }: OrderAgainProps) {
  const router = useRouter();
  const { orderAgain } = useStrings().nicheA.consult;
  // This comes after the other hooks, which must run on every render, whatever the membership is.
  if (!useMine(communityId)) return null;
  return (
    <Button
      variant={variant}
      title={orderAgain}
      onPress={() => router.push(toHref(`/community/${communityId}/consult/start?reportTypeId=${typeId}`))}
    />
  );
}

interface AskAndReorderProps {
  communityId: string;
  typeId: string;
  name: string;
}

/** The foot of an order that has ended: ask the creator, or order the same again. */
export function AskAndReorder({ communityId, typeId, name }: AskAndReorderProps) {
  const router = useRouter();
  const words = useStrings().nicheA.consult;
  if (!useMine(communityId)) return null;
  return (
    <ButtonRow>
      <Button
        variant="secondary"
        kitIcon="chat"
        title={words.askName(name)}
        onPress={() => router.push(toHref(`/community/${communityId}/dm`))}
      />
      <OrderAgain communityId={communityId} typeId={typeId} />
    </ButtonRow>
  );
}

/** A word with the creator about a report that is not there yet. */
export function AskAboutReport({ communityId, o }: { communityId: string; o: ReportOrder }) {
  const router = useRouter();
  const { askName } = useStrings().nicheA.consult;
  const { short } = useCreatorName(communityId);
  if (!useMine(communityId)) return null;
  // The title is free text that goes into a query string, so it must be encoded: "Tax & Home"
  // becomes "Tax%20%26%20Home". Left as it is, the "&" would end the parameter after "Tax ".
  const title = encodeURIComponent(o.reportType.title);
  return (
    <Button
      variant="quiet"
      kitIcon="chat"
      title={askName(short)}
      onPress={() => router.push(toHref(`/community/${communityId}/dm?order=${title}`))}
    />
  );
}

interface MoreWaysProps {
  communityId: string;
  name: string;
  /** There is a report to ask about. */
  followUp?: boolean;
}

/** Other ways to reach the creator. */
export function MoreWays({ communityId, name, followUp = false }: MoreWaysProps) {
  const router = useRouter();
  const words = useStrings().nicheA.consult;
  // Undefined until loaded, and also after a failure. The follow-up row can be drawn without the
  // settings, while the call row waits for them.
  const settings = useQuery(consultSettingsQuery(communityId)).data;
  const call = settings?.call;
  const isIn = useMine(communityId) !== undefined;
  // A card with no rows is not drawn: without followUp a configured call is needed, and with
  // followUp the card appears even if there is none.
  if (!isIn || (!followUp && !call)) return null;
  // The paid chat is used only if the creator is online now and its rate is above 0. A rate of 0,
  // an offline creator or settings not yet loaded lead to 'dm' instead.
  const canChat = settings?.onlineNow && settings.chatRatePaise > 0;
  return (
    <Card kind="list" divided>
      {followUp ? (
        <Row
          wrap
          leading={<KitTile round icon="chat" tone="blue" />}
          title={words.askFollowUp}
          meta={words.followUpMeta}
          right={
            <Button
              variant="mini"
              title={words.askName(name)}
              onPress={() =>
                router.push(toHref(`/community/${communityId}/${canChat ? 'consult/start' : 'dm'}`))
              }
            />
          }
        />
      ) : null}
      {call ? (
        <Row
          wrap
          leading={<KitTile round icon="phone" tone="orange" />}
          title={words.callBook(call.durationMinutes, rupees(call.pricePaise))}
          meta={words.pickTime}
          right={
            <Button
              variant="mini"
              title={words.book}
              onPress={() =>
                router.push(toHref(`/community/${communityId}/events/book?type=${call.bookingTypeId}`))
              }
            />
          }
        />
      ) : null}
    </Card>
  );
}
