/*
 * Draws the parts of a creator's page that show what can be booked, bought or joined: the calls,
 * one featured thing, and a grouped list of events, courses, classes, products and made-to-order
 * work. Each exported part takes the same profile and returns null when it has nothing to show, so
 * a page can place them without checking first. A tap becomes a route through openRoute, built
 * from a handle, a kind slug and the item's id. In the lists, prices arrive in paise, and a price
 * of zero or null gets the wording for free.
 */
import { type Href, useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ThingPicture } from '@/auth/items/ThingPicture';
import type { ShareSlug } from '@/auth/links/itemKinds';
import { openRoute } from '@/auth/links/itemPath';
import type { CreatorPublicProfile } from '@/contract/creator';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { featuredLine } from '@/core/format/featuredLine';
import { rupees } from '@/core/format/rupees';
import { shortDateTimeInIndia } from '@/core/format/inIndia';
import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';

interface OffersProps {
  creator: CreatorPublicProfile;
}

/** Opens an offer: its own page for members, the way in for everybody else. */
function useOpen(handle: string) {
  const router = useRouter();
  // A push keeps the creator's page in the history, so going back from the offer returns to it.
  return (slug: ShareSlug, id: string) => router.push(openRoute({ handle, slug, id }) as Href);
}

/**
 * False, null and empty parts are dropped before joining, so an absent detail leaves no stray dot:
 * ('Free', null) gives "Free" and ('Free', 'Full') gives "Free · Full".
 */
const worded = (...words: (string | false | null)[]) => words.filter(Boolean).join(' · ');

/** The calls that can be booked, with the next free time. */
export function Calls({ creator: { handle, offers } }: OffersProps) {
  const { creatorProfile: texts } = useStrings();
  const open = useOpen(handle);
  // One check covers both a profile without offers and an empty list of calls, so neither leaves a
  // heading over an empty card.
  if (!offers?.calls.length) return null;
  return (
    <View>
      <SectionLabel first text={texts.calls} />
      <Card kind="list" divided>
        {offers.calls.map(({ id, title, durationMinutes, pricePaise, nextSlotAt }) => (
          <Row
            key={id}
            wrap
            leading={<KitTile icon="phone" size={40} />}
            title={title}
            meta={worded(
              texts.minutes(durationMinutes),
              pricePaise ? rupees(pricePaise) : texts.free,
              nextSlotAt ? texts.nextSlot(shortDateTime(nextSlotAt)) : texts.noSlot,
            )}
            chevron
            onPress={() => open('session', id)}
          />
        ))}
      </Card>
    </View>
  );
}

/** The one thing that the creator puts forward. */
export function FeaturedOffer({ creator: { featured } }: OffersProps) {
  const router = useRouter();
  const { creatorProfile: texts } = useStrings();
  if (!featured) return null;
  const { title, imageUrl, webPath } = featured;
  // Here the handle comes from the path and not from the profile. "/asha/course/42" splits into an
  // empty piece, "asha", "course" and "42"; the filter drops the empty one, so a leading slash
  // does not shift the places. Missing pieces become empty strings, and pieces after the third are
  // ignored.
  const [handle = '', slug = '', id = ''] = webPath.split('/').filter(Boolean);
  return (
    <View>
      <SectionLabel first text={texts.featured} />
      <Card kind="list">
        <Row
          big
          wrap
          leading={<ThingPicture uri={imageUrl} icon="star" size={56} />}
          title={title}
          meta={featuredLine(featured)}
          chevron
          onPress={() => router.push(openRoute({ handle, slug: slug as ShareSlug, id }) as Href)}
        />
      </Card>
    </View>
  );
}

/** Events, courses and things to buy, over all of the creator's communities. */
export function Offers({ creator: { handle, offers } }: OffersProps) {
  const router = useRouter();
  const strings = useStrings();
  const { creatorProfile: texts, nicheB, qa1 } = strings;
  const { all } = useMyCommunities();
  const open = useOpen(handle);
  if (!offers) return null;
  // Only classes has a default, so offers that come without that field still pass the length check
  // and the map below.
  const { events, courses, classes = [], products, productCount, madeToOrder } = offers;
  // One list with something in it is enough to show the section. Calls are not counted here,
  // because they have a section of their own.
  if (![events, courses, classes, products, madeToOrder].some(({ length }) => length)) return null;
  // The link to the whole shop leads into a community's market, so it needs a community that the
  // viewer belongs to: the first product from such a community decides. With products from A and B
  // and a viewer who is only in B, shop is B. If there is none, the action below stays undefined
  // and Kind draws no button, so the route is not pushed without an id. The button also needs more
  // products than are listed, say 12 in all with 4 shown.
  const shop = products.find(({ communityId }) => all.some(({ id }) => id === communityId))?.communityId;
  // The lists go to Kind unchecked, since it hides itself when it gets no rows. For an event,
  // soldOut wins over the number of seats; a null seatsLeft drops that part, while 0 is still
  // worded.
  return (
    <View style={styles.offers}>
      <SectionLabel first parentGap={styles.offers.gap} text={texts.offers} />
      <Kind title={texts.comingUp}>
        {events.map(({ id, title, startsAt, pricePaise, seatsLeft, soldOut }) => (
          <Row
            key={id}
            wrap
            leading={<KitTile icon="cal" size={40} />}
            title={title}
            meta={worded(
              shortDateTimeInIndia(startsAt, strings),
              pricePaise ? rupees(pricePaise) : texts.free,
              soldOut ? texts.soldOut : seatsLeft !== null && texts.seatsLeft(seatsLeft),
            )}
            chevron
            onPress={() => open('event', id)}
          />
        ))}
      </Kind>
      <Kind title={texts.courses}>
        {courses.map(({ id, title, pricePaise, interval }) => (
          <Row
            key={id}
            wrap
            leading={<KitTile icon="book" size={40} />}
            title={title}
            meta={pricePaise ? qa1.get.priceTag(rupees(pricePaise), interval) : texts.freeCourse}
            chevron
            onPress={() => open('course', id)}
          />
        ))}
      </Kind>
      <Kind title={texts.classes}>
        {classes.map(({ id, title, pricePaise, interval, isFull }) => (
          <Row
            key={id}
            wrap
            leading={<KitTile icon="users" size={40} />}
            title={title}
            meta={worded(
              pricePaise ? qa1.get.priceTag(rupees(pricePaise), interval) : texts.free,
              isFull ? nicheB.batch.full : null,
            )}
            chevron
            onPress={() => open('batch', id)}
          />
        ))}
      </Kind>
      <Kind
        title={texts.shop}
        action={shop && productCount > products.length ? texts.shopAll(productCount) : undefined}
        onAction={() => router.push(`/(app)/community/${shop}/market` as Href)}
      >
        {products.map(({ id, title, pricePaise, priceFrom, imageKey }) => {
          // The amount is worded first and only then wrapped by texts.from, so both wordings share
          // one formatted price.
          const price = pricePaise ? rupees(pricePaise) : texts.free;
          return (
            <Row
              key={id}
              wrap
              leading={<ThingPicture uri={publicAssetUrl(imageKey)} icon="bag" size={48} />}
              title={title}
              meta={priceFrom ? texts.from(price) : price}
              chevron
              onPress={() => open('product', id)}
            />
          );
        })}
      </Kind>
      <Kind title={texts.madeToOrder}>
        {madeToOrder.map(({ id, title, pricePaise, priceFrom, readyDays, imageKey }) => {
          // Built as in the shop, but the row also tells the days until it is ready, so the parts
          // go through worded.
          const price = pricePaise ? rupees(pricePaise) : texts.free;
          return (
            <Row
              key={id}
              wrap
              leading={<ThingPicture uri={publicAssetUrl(imageKey)} icon="box" size={48} />}
              title={title}
              meta={worded(priceFrom ? texts.from(price) : price, texts.readyIn(readyDays))}
              chevron
              onPress={() => open('style', id)}
            />
          );
        })}
      </Kind>
    </View>
  );
}

/**
 * The children are typed as an array because Kind reads their length; a single element would not
 * fit.
 */
interface KindProps {
  title: string;
  /**
   * The label of the button in the heading. Without it there is no button, and onAction is not
   * called.
   */
  action?: string;
  onAction?: () => void;
  children: ReactNode[];
}

/**
 * One titled group within the offers, with its heading and an optional button above a divided
 * card.
 */
function Kind({ title, action, onAction, children }: KindProps) {
  const { c } = useTheme();
  // Mapping an empty list still gives an array, so its length tells whether there are rows.
  // Without this check a heading would stand over an empty card.
  if (!children.length) return null;
  return (
    <View style={styles.kind}>
      <View style={styles.head}>
        <Text role="heading" numberOfLines={1} style={[typeStyle('name'), styles.title, { color: c.ink2 }]}>
          {title}
        </Text>
        {action ? <Button variant="mini" miniTone="w" title={action} onPress={onAction} /> : null}
      </View>
      <Card kind="list" divided>
        {children}
      </Card>
    </View>
  );
}

/**
 * The gap of offers is also handed to SectionLabel as parentGap, so a change here reaches both. In
 * title, flex with a minWidth of 0 lets a long heading shrink and be cut to its one line instead
 * of pushing the button out of the row.
 */
const styles = StyleSheet.create({
  offers: { gap: 18 },
  kind: { gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { flex: 1, minWidth: 0 },
});
