/*
 * Shows people their own page and picks one of two views for it. A creator with a handle gets the
 * same profile view that is used in discovery, in preview mode; others get a link page assembled
 * here from their profile, or the query's loading or error state while there is no data. The link
 * page prepares a node for each block key and then places those that are switched on, in the
 * stored order. Block components return null when the profile has nothing for them, so a
 * switched-on but empty block leaves no bare heading. Buttons for booking and ordering hand a web
 * address to previewLink.
 */
import { useQuery } from '@tanstack/react-query';
import { Stack, useRouter } from 'expo-router';
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MyProfile, PageBlockKey } from '@/contract/profile';
import { WEB_URL } from '@/core/api/webUrl';
import { featuredLine } from '@/core/format/featuredLine';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { profileQuery } from '@/core/queries/me';
import { CreatorProfileView } from '@/features/discover/creator/CreatorProfileView';
import { PageLinks } from '@/auth/items/PageLinks';
import { Button } from '@/kit/buttons/Button';
import { BigCard } from '@/kit/cards/BigCard';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Img } from '@/kit/pictures/Img';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import { goToTab } from '@/shell/goToTab';
import { EDITOR, pageUrlOf } from '@/shell/menu/linkPage';
import { SubPage } from '@/shell/SubPage';
import { toHref } from '@/shell/toHref';

import { blockWords } from './blockWords';
import { Mini, ProfileLinkRow } from './LinkLine';
import { previewLink } from './previewLink';

/** One's own page as visitors see it. */
export function PagePreview() {
  const router = useRouter();
  const { linkPage } = useStrings();
  const query = useQuery(profileQuery());
  const profile = query.data;
  // The creator view is addressed by handle, so a creator without one falls through to the link
  // page. So does a profile that has not loaded, which ends in ListState below.
  if (profile?.kind === 'creator' && profile.handle) {
    // A preview opened directly has no screen behind it, and going back would lead nowhere; the
    // "me" tab is the way out then.
    const onClose = () => (router.canGoBack() ? router.back() : goToTab('/(app)/(tabs)/me'));
    return (
      <CreatorProfileView handle={profile.handle} preview={{ onEdit: () => router.push(EDITOR), onClose }} />
    );
  }
  return (
    <>
      <Stack.Screen options={{ headerShown: false }} />
      <SubPage title={linkPage.asSeen.title}>
        {profile ? <LinkPage profile={profile} /> : <ListState query={query} />}
      </SubPage>
    </>
  );
}

function LinkPage({ profile }: { profile: MyProfile }) {
  const router = useRouter();
  const strings = useStrings();
  const { linkPage } = strings;
  // The default covers a missing name only; an empty string stays as it is.
  const { displayName = '', avatarKey, bio, communities, handle, links, order, show } = profile;
  // The first community with a coverKey lends its picture to the page; communities without one are
  // passed over, and with none at all the key is undefined.
  const cover = communities.find(({ coverKey }) => coverKey)?.coverKey;
  const url = pageUrlOf(handle);
  // The Record type makes a new PageBlockKey a compile error until it has an entry here. Creating
  // these elements does not run their components: a block that is switched off is never placed in
  // the tree, so it never renders. The null for communities means that this key draws nothing even
  // when it is on.
  const blocks: Record<PageBlockKey, ReactNode> = {
    communities: null,
    call: <Calls profile={profile} />,
    featured: <Featured profile={profile} />,
    reviews: <Reviews profile={profile} />,
    offers: communities.length ? (
      <Section title={linkPage.showCourses}>
        <Row leading={<KitTile icon="bag" />} title={blockWords(strings, 'offers', profile).meta} />
      </Section>
    ) : null,
    links: <PageLinks links={links} />,
  };
  return (
    <View style={styles.page}>
      <BigCard
        kind="profile"
        cover={{ uri: publicAssetUrl(cover) }}
        mark={{ name: displayName, uri: publicAssetUrl(avatarKey), person: true }}
        title={displayName}
        verified={profile.verified}
        sub={bio}
      >
        <View style={styles.buttons}>
          <Mini icon="edit" title={linkPage.editPage} onPress={() => router.push(EDITOR)} />
          <Mini
            icon="user"
            title={linkPage.editProfile}
            onPress={() => router.push(toHref('/(app)/profile'))}
          />
        </View>
        {url ? <ProfileLinkRow url={url} message={linkPage.shareMine(url)} /> : null}
      </BigCard>
      {order.map((key) => (show[key] ? <Fragment key={key}>{blocks[key]}</Fragment> : null))}
      {links.length || communities.length ? null : (
        <EmptyState tight kitIcon="link" title={linkPage.asSeen.empty} />
      )}
    </View>
  );
}

/**
 * A heading over a list card, shared by the blocks so that they look alike. It draws its heading
 * regardless of children, so callers must decide beforehand whether there is anything to show.
 */
const Section = ({ title, children }: { title: string; children: ReactNode }) => (
  <View>
    <SectionLabel first text={title} />
    <Card kind="list" divided>
      {children}
    </Card>
  </View>
);

function Calls({ profile: { bookingTypes } }: { profile: MyProfile }) {
  const { c } = useTheme();
  const { asSeen } = useStrings().linkPage;
  // This check stands after the hooks, since React needs the same hooks to run on each render,
  // even when the list becomes empty.
  if (!bookingTypes.length) return null;
  // Each call type is booked through its community, so the button leads to that community's
  // address and not to one of the call's own. Prices are held in paise and turned into text by
  // rupees.
  return (
    <Section title={asSeen.call}>
      {bookingTypes.map(({ id, title, durationMinutes, pricePaise, communityHandle }) => (
        <Row
          key={id}
          leading={<KitTile icon="phone" size={40} />}
          title={title}
          meta={asSeen.callLine(durationMinutes, rupees(pricePaise))}
          right={
            <Button
              variant="mini"
              title={asSeen.book}
              aria-label={`${asSeen.book}: ${title}`}
              onPress={() => previewLink(`${WEB_URL}/${communityHandle}`, c.sheet)}
            />
          }
        />
      ))}
    </Section>
  );
}

function Featured({ profile: { featured } }: { profile: MyProfile }) {
  const { c } = useTheme();
  const { asSeen } = useStrings().linkPage;
  if (!featured) return null;
  // The order button joins WEB_URL and webPath with nothing between them, whereas the booking
  // button adds a slash itself, so webPath has to bring its own leading slash.
  const { title, priceLabel, imageUrl, webPath } = featured;
  // Filtering before joining avoids a dangling separator: "Guide" with "₹499" gives "Guide ·
  // ₹499", and without a price just "Guide".
  return (
    <Section title={asSeen.featured}>
      <Row
        leading={<Thumb uri={imageUrl} icon="star" />}
        title={[title, priceLabel].filter(Boolean).join(' · ')}
        meta={besidePrice(featured)}
        right={
          <Button
            variant="mini"
            title={asSeen.order}
            onPress={() => previewLink(WEB_URL + webPath, c.sheet)}
          />
        }
      />
    </Section>
  );
}

/** The line without the price that the title has already, unless nothing else is in it. */
function besidePrice(featured: NonNullable<MyProfile['featured']>) {
  const { subtitle, priceLabel } = featured;
  // Nothing needs cutting when there is no price, no subtitle, or a subtitle that starts with
  // something else; it is returned unchanged, null or undefined included.
  if (!priceLabel || !subtitle?.startsWith(priceLabel)) return subtitle;
  // With the price "₹499", the subtitle "₹499 · 12 lessons" is cut to " · 12 lessons" and then to
  // "12 lessons". A subtitle of just "₹499" leaves an empty string, and featuredLine supplies the
  // line instead.
  return subtitle.slice(priceLabel.length).replace(/^ · /, '') || featuredLine(featured);
}

function Reviews({ profile: { reviews } }: { profile: MyProfile }) {
  const { asSeen } = useStrings().linkPage;
  // Without a reviews summary the whole section goes, heading included, as the heading itself
  // needs the average.
  if (!reviews) return null;
  const { average, count } = reviews;
  return (
    <Section title={asSeen.reviews(average)}>
      <Row
        wrap
        leading={<KitTile icon="star" size={40} />}
        title={asSeen.reviewsLine(average, count)}
        meta={asSeen.reviewsMeta}
      />
    </Section>
  );
}

function Thumb({ uri, icon }: { uri: string | null; icon: KitIconName }) {
  // One tile serves two cases: it is returned at once when there is no address, and handed to Img
  // as its fallback otherwise. Both are 40 wide, so the row keeps its layout.
  const fallback = <KitTile icon={icon} size={40} />;
  if (!uri) return fallback;
  return (
    <Img uri={uri} w={40} h={40} fallback={fallback} style={{ width: 40, height: 40, borderRadius: 10 }} />
  );
}

const styles = StyleSheet.create({ page: { gap: 24 }, buttons: { flexDirection: 'row', gap: 8 } });
