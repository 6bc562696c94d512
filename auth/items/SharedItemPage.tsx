/*
 * Shows a shared item that needs a further step before it opens: an offer with one action button,
 * or a closed notice when the viewer's action is 'none'. The offer gets its button and its
 * membership flag from one hook, which compares the current communities with the item's and holds
 * the join mutation. A member's press pushes a page; anyone else's press sends the join. The
 * outcome then replaces this page with the item, shows a toast or goes on to the purchase page.
 */
import { useQueryClient } from '@tanstack/react-query';
import { type Href, useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { SharedItem } from '@/contract/join';
import { useCurrent } from '@/core/communities/useCurrent';
import { useErrorText } from '@/core/api/useErrorText';
import { WEB_URL } from '@/core/api/webUrl';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import type { RowItem } from '@/kit/design/RowItem';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Button } from '@/kit/buttons/Button';
import { Screen } from '@/kit/page/Screen';
import { showToast } from '@/kit/dialogs/showToast';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';
import { detailsPlain } from '@/kit/richText/details';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';
import { goBack } from '@/shell/goBack';
import { useRouterHere } from '@/shell/useRouterHere';

import { itemHref } from '../links/itemHref';
import { itemShareUrl } from '../links/itemShareUrl';
import { buyVerb } from '../links/itemKinds';
import { sharedItemRoute } from '../links/sharedItemRoute';
import { enterItem, openItem } from './enterItem';
import { ItemPrice } from './ItemPrice';
import { itemStart } from './itemStart';
import { joinForItem } from './joinItemCommunity';
import {
  Share18Block4 as ItemTitle,
  Share18Block5 as StartAndPrice,
  Share18Card as ItemCover,
  Share18Card2 as ItemFacts,
  Share18Header as ItemHeader,
  Share18Note as JoinNote,
} from './Share18';
import {
  Share19Empty as CannotOpen,
  Share19Header as ClosedHeader,
  Share19Note as AskForReview,
} from './Share19';

interface SharedItemPageProps {
  item: SharedItem;
  refCode?: string;
}

/** A shared thing that does not open by itself: what it is, and the one way on. */
export function SharedItemPage({ item, refCode }: SharedItemPageProps) {
  useCommunityTheme(item.community);
  // The split into two components means that the join mutation is set up only for an offered item,
  // while the community's theme above applies to both.
  return item.viewer.action === 'none' ? <Closed item={item} /> : <Offered item={item} refCode={refCode} />;
}

/** Joins first where the person is not in yet; members go on to the page that books, sells or lets in. */
function useWayOn({ item, refCode }: SharedItemPageProps) {
  const router = useRouterHere();
  const client = useQueryClient();
  const { discover, redirectNL, shareItem } = useStrings();
  const { community, slug, id, viewer } = item;
  const explain = useErrorText();
  // Membership comes from matching ids in the current communities, not from viewer.action. The two
  // can differ: a member may still have the action 'ask', which is the case that needsGroup picks
  // out below.
  const isMember = useCurrent().all.some((mine) => mine.id === community.id);
  const join = useMutation({
    mutationFn: () => joinForItem(community.id, refCode),
    onSuccess: async ({ outcome, productId, communityId, in: isIn }) => {
      // This test must come before the outcome tests. Joining through an invite sets `in` for
      // 'already_member' too, so that person gets the full entry with refreshed communities.
      // Joining directly sets it only for 'joined', so 'already_member' falls to the next line and
      // just opens the item.
      if (isIn) return enterItem(router, item, client);
      if (outcome === 'already_member') return openItem(router, item);
      if (outcome === 'pending_approval') return showToast(discover.pending, { icon: 'check' });
      if (!productId) return showToast(discover.payFirst);
      // What is left here is an outcome that lets nobody in yet but names a product to buy. The
      // item's appPath travels along as returnTo, so the purchase page knows where the person was
      // heading.
      const params = { productId, communityId, returnTo: item.appPath };
      return router.push({ pathname: '/(app)/buy/[productId]', params });
    },
    onError: (error) => showToast(explain(error), { tone: 'failed' }),
  });
  // A post opens to those of its group: its chat shows others the way in.
  const needsGroup = viewer.action === 'ask' && (slug === 'post' || slug === 'job');
  // Cutting at '/post/' leaves the address of the group: '/groups/7/post/9' becomes '/groups/7'. A
  // path without that part comes through whole. Other items use their own page, or the shared
  // item's route where itemHref gives null or undefined.
  const page = needsGroup
    ? item.appPath.split('/post/')[0]
    : (itemHref(slug, id, community.id) ?? sharedItemRoute(item));
  const goOn = () => router.push(page as Href);
  // The mutation's own result counts as well, because `item` was read before the press and its
  // action still says what it said then. Without it the button would offer to ask again right
  // after a request went out.
  const isAsked = viewer.action === 'asked' || join.data?.outcome === 'pending_approval';
  // A price of null and a price of 0 both count as free here. A free community with an item at
  // 49900 paise is not free, so the button names the community instead of promising a free join.
  const isFree = community.isFree && !item.pricePaise;
  const joinLabel = isFree ? redirectNL.joinFree : redirectNL.join(community.name);
  // This is false when the person neither has asked nor needs to ask, and the button then falls
  // back to joinLabel. Members see neither label, since their verb is chosen first.
  const askLabel = isAsked ? redirectNL.asked : viewer.action === 'ask' && redirectNL.ask;
  return {
    isMember,
    button: (
      <Button
        title={isMember ? shareItem.verbs[needsGroup ? 'joinGroup' : buyVerb(slug)] : askLabel || joinLabel}
        loading={join.isPending}
        whyNot={!isMember && isAsked && discover.pending}
        onPress={isMember ? goOn : () => join.mutate()}
      />
    ),
  };
}

function Offered({ item, refCode }: SharedItemPageProps) {
  const router = useRouter();
  const strings = useStrings();
  const { redirectNL, shareItem, shell } = strings;
  const { isMember, button } = useWayOn({ item, refCode });
  const { community, creator } = item;
  const start = itemStart(item, strings);
  const cover = publicAssetUrl(item.imageKey);
  const members = community.memberCountHidden ? '' : shell.home.members(community.memberCount);
  const rows: RowItem[] = [
    {
      key: 'creator',
      text: community.name,
      meta: shareItem.members(creator.displayName, members),
      lead: { k: 'photo', name: creator.displayName, uri: publicAssetUrl(creator.avatarKey) },
    },
  ];
  // The subtitle row joins the list only when there is text for it, and its icon tells whether the
  // item is over.
  if (item.subtitle)
    rows.push({
      key: 'feature',
      text: detailsPlain(item.subtitle),
      lead: item.isOver
        ? { k: 'tile', icon: 'clock', tone: 'orange' }
        : { k: 'tile', icon: 'check', tone: 'green' },
    });
  const share = () => {
    const { slug, id, title } = item;
    // The link is built from the handle, slug, id and title alone; the refCode that this page was
    // opened with is not passed on.
    const url = itemShareUrl({ webUrl: WEB_URL, handle: community.handle, slug, id, title });
    void shareOrCopy({ message: shareItem.message(title, creator.displayName), url });
  };
  const told = {
    title: item.title,
    sub: `${item.cardKindLabel} · ${community.name}`,
    onBack: () => goBack(router),
    onHeaderShare: share,
  };
  // Only the creator row leads anywhere; for the 'feature' row the comparison gives false and
  // nothing is pushed. The ref parameter is left out altogether when there is no refCode, rather
  // than sent as undefined.
  const seeCommunity = (row: RowItem) =>
    row.key === 'creator' &&
    router.push({
      pathname: '/(app)/discover/[handle]',
      params: { handle: community.handle, ...(refCode && { ref: refCode }) },
    });
  // Start and price share one block only when both are known. A price of 0 is known, so it shows
  // the priceLabel or else the word for free, while a null price leaves the layout to the start
  // line and ItemPrice.
  return (
    <ActionScreen top={<ItemHeader {...told} />} bar={button}>
      <View style={styles.body}>
        {cover ? <ItemCover imageFitCover={cover} /> : null}
        <View>
          <ItemTitle t20={item.title} />
          {start && item.pricePaise !== null ? (
            <StartAndPrice mPart1={start} mPart2={item.priceLabel ?? redirectNL.free} />
          ) : (
            <View style={styles.price}>
              {start ? <Text style={typeStyle('itemStrong')}>{shareItem.starts(start)}</Text> : null}
              <ItemPrice {...item} />
            </View>
          )}
        </View>
        <ItemFacts rows1={rows} onOpen={seeCommunity} />
        {isMember ? null : <JoinNote />}
      </View>
    </ActionScreen>
  );
}

function Closed({ item }: { item: SharedItem }) {
  const router = useRouter();
  const { shareItem } = useStrings();
  const { community } = item;
  // One object feeds both the header and the empty state, so the title and the back action are
  // written once.
  const told = {
    logoName: community.name,
    logoUri: publicAssetUrl(community.avatarKey),
    title: item.title,
    sub: `${item.cardKindLabel} · ${community.name}`,
    onBack: () => goBack(router),
    emptyBody: shareItem.removed(community.name),
    onEmptyAction: () =>
      router.push({ pathname: '/(app)/community-banned/[id]', params: { id: community.handle } }),
    onEmptySecondary: () =>
      router.push({
        pathname: '/(app)/help/new',
        params: { target: 'platform', category: 'appeal', subject: community.name },
      }),
  };
  return (
    <Screen bar={<ClosedHeader {...told} />}>
      <View style={styles.body}>
        <CannotOpen {...told} />
        <AskForReview />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({ body: { paddingTop: 14, gap: 14 }, price: { marginTop: 8 } });
