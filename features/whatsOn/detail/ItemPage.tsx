/*
 * Shows one item by its key, with back, reminder and share at the top and one main button at the
 * foot. The card comes from the item query once that has answered, and before then from any list
 * answer in the cache, so the page can open filled. Reminder, button and the rows below share one
 * set of card actions, whose sheets are drawn at the end of the screen. An item that is missing
 * gives up its card, and with it the tools, body and button.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { isItemSlug } from '@/auth/links/itemKinds';
import { itemShareUrl } from '@/auth/links/itemShareUrl';
import type { WhatsOnCard } from '@/contract/whatsOn';
import { WEB_URL } from '@/core/api/webUrl';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { usePrefetch } from '@/core/prefetch/usePrefetch';
import { itemQuery } from '@/core/queries/whatsOn';
import { referralCode } from '@/features/share/referralCode';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { showToast } from '@/kit/dialogs/showToast';
import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { Screen } from '@/kit/page/Screen';
import { ListState } from '@/kit/states/ListState';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { SubTop } from '@/kit/top/SubTop';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';
import { InCommunityColour } from '@/shell/communities/InCommunityColour';
import { goBack } from '@/shell/goBack';
import { isMissing, LoadFailed } from '@/shell/LoadFailed';

import { InCtaColour } from '../cards/InCtaColour';
import { useCanRemind } from '../cards/useCanRemind';
import { cachedCard } from '../data/cachedCards';
import { FINDER_HREF, itemHref } from '../itemHref';
import { useCardActions } from '../join/useCardActions';
import { detailCta } from '../words/ctaWords';
import { isFull } from '../words/seatsWords';
import { ItemDetailBody } from './ItemDetailBody';

/**
 * Draws nothing when the card has no share data or its slug is not a known item kind. The hooks
 * stand above that return because they must run on each render.
 */
function ShareButton({
  card: {
    link: { share },
    title,
    community,
  },
}: {
  card: WhatsOnCard;
}) {
  const client = useQueryClient();
  const words = useStrings().whatsOn;
  if (!share || !isItemSlug(share.slug)) return null;
  const send = async () => {
    // The code has to be there before the link is built, as it becomes part of it.
    const ref = await referralCode(client, community.id);
    const url = itemShareUrl({ webUrl: WEB_URL, handle: community.handle, ...share, ref });
    // The toast is for a copied link alone. A failed share ends quietly in the second handler, so
    // the press leaves no unhandled rejection from it.
    await shareOrCopy({ message: dotted(title, community.name), url }).then(
      (outcome) => outcome === 'copied' && showToast(words.linkCopied),
      () => undefined,
    );
  };
  return <TopButton kitIcon="shareArrow" label={words.share} onPress={() => void send()} />;
}

/** Opens with the card of the list that led here; the rest follows. */
export function ItemPage({ itemKey }: { itemKey: string }) {
  useAccountTheme();
  const { whatsOn: words, final1121WhatsOn } = useStrings();
  const router = useRouter();
  const client = useQueryClient();
  const query = useQuery(itemQuery(itemKey));
  const { actions, act, busy, sheets } = useCardActions();
  // A key for which the query is disabled would never load, so it counts as missing rather than
  // waiting forever.
  const isGone = isMissing(query.error) || !query.isEnabled;
  // Fresh data goes before the cached copy. When the item is gone the cache is not asked, or an
  // old card would stand above the missing notice.
  const card = isGone ? null : (query.data?.card ?? cachedCard(client, itemKey));
  const canRemind = useCanRemind(card);
  // The button leads members to the item's own page.
  const next = card?.community.joined ? itemHref(card) : null;
  // The effect event lets the effect call the current prefetch without listing it as a dependency.
  // The effect then runs when the address changes, not on each render.
  const prefetch = useEffectEvent(usePrefetch());
  useEffect(() => {
    if (next) prefetch(next);
  }, [next]);
  const back = () => goBack(router, FINDER_HREF);
  // The reminder button is solid when the reminder is on, and its label changes with it.
  const tools = card && (
    <>
      {canRemind && (
        <TopButton
          kitIcon="bell"
          solid={card.reminded}
          label={card.reminded ? words.reminderOn : words.remindMe}
          onPress={() => actions.onRemind(card)}
        />
      )}
      <ShareButton card={card} />
    </>
  );
  // The title is settled in steps: the item's own call to action unless it is full or has none,
  // then the view label for members, then an invitation to join by the community's name. It spins
  // while the busy key is this card's.
  const button = card && (
    <InCommunityColour theme={card.community.theme}>
      <InCtaColour theme={card.community.theme}>
        <ActionBar>
          <Button
            title={
              (!isFull(card) && detailCta(words, card)) ||
              (card.community.joined ? words.cta.viewIt : words.joinTitle(card.community.name))
            }
            loading={busy === card.key}
            onPress={() => act(card)}
          />
        </ActionBar>
      </InCtaColour>
    </InCommunityColour>
  );
  // The list state stays below a cached card until the query has data, so loading, or a failure
  // other than a missing item, shows without hiding what is known.
  return (
    <Screen
      bar={
        <SubTop
          title={final1121WhatsOn.whatsOnTitle}
          line={false}
          maxWidth={ONE_COLUMN_MAX}
          onBack={back}
          right={tools}
        />
      }
      footer={button}
    >
      {card && <ItemDetailBody card={card} detail={query.data?.detail} actions={actions} />}
      {isGone ? (
        <LoadFailed missing onBack={back} />
      ) : (
        !query.data && (
          <View style={styles.rest}>
            <ListState query={query} />
          </View>
        )
      )}
      {sheets}
    </Screen>
  );
}

const styles = StyleSheet.create({ rest: { marginTop: 12 } });
