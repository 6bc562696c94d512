/*
 * Shows a signed-out person what a shared link leads to, with a way to sign up or in. The public
 * item query drives the page: it shows a skeleton, then the item's card with a heading and button
 * that fit its community. If the link is gone, the community's public page is read instead, so the
 * person can still be invited there. If the request fails otherwise, the way in remains, in
 * general words. The route is handed through unchanged to the links at the top and the foot.
 */
import { skipToken, useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { PublicItem } from '@/contract/join';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { Hair } from '@/kit/rows/Hair';
import { KitTile } from '@/kit/cards/KitTile';
import { Img } from '@/kit/pictures/Img';
import { Logo } from '@/kit/marks/Logo';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Screen } from '@/kit/page/Screen';
import { detailsPlain } from '@/kit/richText/details';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useCommunityTheme } from '@/kit/theme/useCommunityTheme';
import { useTheme } from '@/kit/theme/useTheme';
import { VerifiedTick } from '@/kit/people/VerifiedTick';
import { ListState } from '@/kit/states/ListState';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import { doorLine } from '../community/doorLine';
import { publicPageOf } from '../community/publicPageOf';
import { isGoneLink } from '../links/isGoneLink';
import { itemIcon } from '../links/itemIcons';
import { isShareSlug } from '../links/itemKinds';
import { LinkGone } from '../links/LinkGone';
import { AuthHeading } from '../page/AuthHeading';
import { ItemPrice } from './ItemPrice';
import { itemStart } from './itemStart';
import { Share21Card as ItemSkeleton } from './Share21';
import { WayInFoot } from './WayInFoot';
import { WayInTop } from './WayInTop';

/** What goes on for a while from its start; everything else is over soon after. */
const GOES_ON: ReadonlySet<string> = new Set(['program', 'batch', 'challenge', 'tournament', 'live']);

interface SignedOutItemProps {
  slug: string;
  id: string;
  handle: string;
  /** Where the thing opens after sign-in. */
  route: string;
}

/** What a link leads to, for people who are not signed in. */
export function SignedOutItem({ slug, id, handle, route }: SignedOutItemProps) {
  // The plural 'events' becomes 'event' before anything else uses it, so the query key, the
  // request, the kind check and the nouns all agree on one spelling.
  const kind = slug === 'events' ? 'event' : slug;
  const params = { path: { slug: kind, id }, query: { handle } };
  // A kind that isShareSlug rejects gets skipToken, so nothing is requested for it. The key holds
  // the kind, id and handle, the same three values that the request sends, so two links never
  // share an answer by mistake.
  const item = useQuery({
    queryKey: ['public', 'item', kind, id, handle],
    queryFn: isShareSlug(kind)
      ? () => answerOf(api.GET('/v1/public/items/{slug}/{id}', { params }))
      : skipToken,
    // Up to two further attempts follow a failure, but none when the link is gone, so UnseenItem
    // can take over straight away.
    retry: (times, error) => times < 2 && !isGoneLink(error),
  });
  // The hook has to run before the early return below, on each render, and therefore takes
  // undefined until the item is here.
  useCommunityTheme(item.data?.community);
  if (isGoneLink(item.error)) return <UnseenItem kind={kind} handle={handle} route={route} />;
  const { data } = item;
  // WayIn waits until the item is read or has failed, so its wording doesn't change under the
  // reader. After a failure it gets no item and falls back to the general sign-up text, below the
  // error that ListState was given.
  return (
    <Screen style={styles.page}>
      <WayInTop route={route} />
      {data ? <ItemCard item={data} /> : <ListState query={item} skeleton={<ItemSkeleton />} />}
      {data || item.isError ? <WayIn item={data} kind={kind} route={route} /> : null}
    </Screen>
  );
}

/** Links go round for longer than what they lead to, and some things only members see: both find the community. */
function UnseenItem({ kind, handle, route }: Omit<SignedOutItemProps, 'slug' | 'id'> & { kind: string }) {
  const { redirectNL } = useStrings();
  const { data: page, isPending } = useQuery(publicPageOf(handle));
  useCommunityTheme(page);
  // A bare screen holds the place, because until the answer comes it is open whether an invitation
  // or LinkGone follows.
  if (isPending) return <Screen />;
  // The invitation needs both a community to name and a noun for the kind. The isShareSlug test
  // also narrows `kind`, which the lookup in nouns below depends on.
  if (!page || !isShareSlug(kind)) return <LinkGone />;
  return (
    <Screen style={styles.page}>
      <WayInTop route={route} />
      <AuthHeading
        title={redirectNL.unseenTitle(redirectNL.nouns[kind])}
        purpose={redirectNL.unseenBody(page.name)}
      />
      <WayInFoot title={redirectNL.join(page.name)} route={route} />
    </Screen>
  );
}

/**
 * A missing item means that reading it failed, and the community's name, price and door are then
 * unknown.
 */
interface WayInProps {
  item?: PublicItem;
  kind: string;
  route: string;
}

/** The way in promises what comes: only a community that is open to all leads straight back. */
function WayIn({ item, kind, route }: WayInProps) {
  const strings = useStrings();
  const { account, gateNL, redirectNL } = strings;
  const community = item?.community;
  // A door line stands for some hurdle to getting in. It is empty for an open community, and
  // undefined when there is no item to take the community from.
  const door = community && doorLine(community, strings);
  const comesBack = isShareSlug(kind) ? redirectNL.comeBack(redirectNL.nouns[kind]) : undefined;
  // An item that is over can't be promised as something to come back to, so its text speaks of the
  // community instead.
  const gain = item?.isOver ? redirectNL.goneBodyNone(item.community.name) : comesBack;
  const joinName = redirectNL.join(community?.name ?? '');
  // The order of the cases matters: no community, then a door, then a price, and only then the
  // free wording. An item at 19900 paise in an open community names the community in title and
  // button, whereas a price of 0 or null reaches the free case. Behind a door, a free community
  // gets the button for asking and a paid one gets its name.
  const way = !community
    ? { title: gateNL.title(null), button: account.create }
    : door
      ? { title: joinName, button: community.isFree ? redirectNL.ask : joinName }
      : item?.pricePaise
        ? { title: joinName, button: joinName }
        : { title: redirectNL.joinTitle, accent: redirectNL.joinAccent, button: redirectNL.joinFree };
  // The door line takes precedence over the promise of coming back, so a person who will have to
  // wait or pay reads that first.
  return (
    <>
      <AuthHeading title={way.title} accent={way.accent} purpose={door ?? gain} />
      <WayInFoot title={way.button} route={route} />
    </>
  );
}

function ItemCard({ item }: { item: PublicItem }) {
  const { c } = useTheme();
  const strings = useStrings();
  const { starts } = strings.shareItem;
  const { community, creator } = item;
  // A null start leaves out the line. Otherwise the kinds in GOES_ON get the time inside the
  // 'starts' wording and the rest show it bare: a 'batch' is said to start then, an 'event' just
  // has its date and time.
  const when = itemStart(item, strings);
  // Without an address for the cover, the same 150-high area shows the kind's icon on the soft
  // theme colour, so the card keeps its shape.
  const cover = publicAssetUrl(item.imageKey);
  return (
    <Card kind="bare" style={styles.card}>
      <View style={[styles.cover, { backgroundColor: c.primarySoft }]}>
        {cover ? (
          <Img uri={cover} w={500} h={150} style={StyleSheet.absoluteFill} />
        ) : (
          <KitTile icon={itemIcon(item.slug)} size={56} solid />
        )}
      </View>
      <View style={styles.body}>
        <View style={styles.line}>
          <Logo uri={publicAssetUrl(community.avatarKey)} name={community.name} of={community} size={20} />
          <Text numberOfLines={1} style={[typeStyle('metaSm'), styles.words, { color: c.meta }]}>
            {item.cardKindLabel} · {community.name}
          </Text>
        </View>
        <Text role="heading" style={typeStyle('title')}>
          {item.title}
        </Text>
        {item.subtitle ? (
          // Of something that is over, this is the news.
          <Text
            numberOfLines={3}
            style={item.isOver ? typeStyle('itemStrong') : [typeStyle('meta'), { color: c.meta }]}
          >
            {detailsPlain(item.subtitle)}
          </Text>
        ) : null}
        {when ? (
          <Text style={typeStyle('itemStrong')}>{GOES_ON.has(item.slug) ? starts(when) : when}</Text>
        ) : null}
        <ItemPrice {...item} />
      </View>
      <Hair />
      <View style={styles.by}>
        <PersonPhoto name={creator.displayName} uri={publicAssetUrl(creator.avatarKey)} size={32} />
        <View style={styles.name}>
          <Text numberOfLines={1} style={[typeStyle('item'), { flexShrink: 1 }]}>
            {creator.displayName}
          </Text>
          {creator.verified ? <VerifiedTick /> : null}
        </View>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20, maxWidth: 500 },
  card: { borderRadius: 18 },
  cover: { height: 150, alignItems: 'center', justifyContent: 'center' },
  body: { padding: 14, gap: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  words: { flexShrink: 1 },
  by: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 12, paddingHorizontal: 14 },
  name: { flex: 1, flexDirection: 'row', alignItems: 'center' },
});
