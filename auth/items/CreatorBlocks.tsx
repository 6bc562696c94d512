/*
 * Draws the sections of a creator's page in the order that the creator's blocks list gives. Each
 * section reads its part of the profile, turns it into rows and passes them to Block, which leaves
 * out a section without rows. Rows that lead somewhere are drawn by Thing, which pushes a path:
 * the server's webPath for the featured item, one built by pathOf for calls and offers. Prices are
 * in paise, and both null and 0 read as free.
 */
import { type Href, useRouter } from 'expo-router';
import { Fragment, type ReactNode } from 'react';
import { View } from 'react-native';

import type { CreatorPublicProfile } from '@/contract/creator';
import type { PageBlockKey } from '@/contract/profile';
import { dotted } from '@/core/format/dotted';
import { featuredLine } from '@/core/format/featuredLine';
import { shortDateTimeInIndia } from '@/core/format/inIndia';
import { rupees } from '@/core/format/rupees';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { publicAssetUrl } from '@/media/publicAssetUrl';

import type { ShareSlug } from '../links/itemKinds';
import { PageLinks } from './PageLinks';
import { ThingPicture } from './ThingPicture';

interface CreatorBlocksProps {
  creator: CreatorPublicProfile;
  /** The creator's communities, which their page tells of by itself. */
  communities: ReactNode;
}

/** What a creator shows on their page, in their order. What can be bought opens where strangers read about it. */
export function CreatorBlocks({ creator, communities }: CreatorBlocksProps) {
  const { handle, links, blocks } = creator;
  // An element is made here for each key, but only those named in blocks are mounted. The Record
  // type makes the compiler ask for an entry when PageBlockKey grows.
  const drawn: Record<PageBlockKey, ReactNode> = {
    communities,
    featured: <Featured creator={creator} />,
    call: <Calls creator={creator} />,
    reviews: <Reviews creator={creator} />,
    offers: <Offers creator={creator} />,
    links: <PageLinks links={links} handle={handle} />,
  };
  // The block's name is the React key, so a name may stand in blocks only once.
  return blocks.map((key) => <Fragment key={key}>{drawn[key]}</Fragment>);
}

interface BlockProps {
  title: string;
  children: ReactNode[];
}

/**
 * An empty array draws nothing, not even the title, so callers can pass a mapped list without
 * checking it. The length is that of a real array, which is why Featured wraps its single Thing in
 * one.
 */
const Block = ({ title, children }: BlockProps) =>
  children.length ? (
    <View>
      <SectionLabel first text={title} />
      <Card kind="list" divided>
        {children}
      </Card>
    </View>
  ) : null;

interface ThingProps {
  icon: KitIconName;
  image?: string | null;
  title: string;
  meta: string;
  path: string;
}

/**
 * words gathers the props that are left, title and meta, and passes them to Row. The cast to Href
 * takes a plain string past the typed routes, so a wrong path shows only at run time.
 */
function Thing({ icon, image, path, ...words }: ThingProps) {
  const router = useRouter();
  return (
    <Row
      wrap
      chevron
      leading={<ThingPicture uri={image} icon={icon} size={48} />}
      {...words}
      onPress={() => router.push(path as Href)}
    />
  );
}

type CreatorProps = Pick<CreatorBlocksProps, 'creator'>;

function Featured({ creator: { featured } }: CreatorProps) {
  const { creatorProfile: texts } = useStrings();
  if (!featured) return null;
  const { id, title, imageUrl, webPath } = featured;
  return (
    <Block title={texts.featured}>
      {[
        <Thing
          key={id}
          icon="star"
          image={imageUrl}
          title={title}
          meta={featuredLine(featured)}
          path={webPath}
        />,
      ]}
    </Block>
  );
}

/**
 * Only the id is encoded, so that a slash in it does not split the path: the id a/b with the slug
 * event ends in /event/a%2Fb. The handle goes in as it stands.
 */
const pathOf = (handle: string, slug: ShareSlug, id: string) =>
  `/${handle}/${slug}/${encodeURIComponent(id)}`;

/**
 * A missing offers object and a missing calls list both become an empty array, for which Block
 * draws nothing.
 */
function Calls({ creator: { handle, offers } }: CreatorProps) {
  const { creatorProfile: texts } = useStrings();
  return (
    <Block title={texts.calls}>
      {(offers?.calls ?? []).map(({ id, title, durationMinutes, pricePaise }) => (
        <Thing
          key={id}
          icon="phone"
          title={title}
          meta={dotted(texts.minutes(durationMinutes), pricePaise ? rupees(pricePaise) : texts.free)}
          path={pathOf(handle, 'session', id)}
        />
      ))}
    </Block>
  );
}

/**
 * Limits the rows, not the number in the heading: with a rating count of 12 and 5 reviews at hand,
 * the heading gets 12 and three rows follow.
 */
const MOST_REVIEWS = 3;

/**
 * The heading falls back to the number of reviews at hand when there is no rating count; a count
 * of 0 is kept, as ?? passes over only null and undefined. A review with an empty note is titled
 * by the item it is for.
 */
function Reviews({ creator: { reviews, numbers } }: CreatorProps) {
  const { creatorProfile: texts } = useStrings();
  return (
    <Block title={texts.reviews(numbers?.rating?.count ?? reviews.length)}>
      {reviews.slice(0, MOST_REVIEWS).map(({ id, firstName, stars, note, item, at }) => (
        <Row
          key={id}
          wrap
          title={note || texts.reviewFor[item.kind](item.title)}
          meta={dotted('★'.repeat(stars), firstName ?? texts.someone, shortDate(at))}
        />
      ))}
    </Block>
  );
}

/**
 * The kinds stand in a fixed order within one list: events, courses, classes, products, made to
 * order. Their rows are siblings keyed by bare id, so ids must differ across kinds as well.
 */
function Offers({ creator: { handle, offers } }: CreatorProps) {
  const strings = useStrings();
  const { creatorProfile: texts, nicheB, qa1 } = strings;
  if (!offers) return null;
  const price = (paise: number | null) => (paise ? rupees(paise) : texts.free);
  // With hasMore the price is worded as a starting price, for things sold at more than one.
  const least = (paise: number | null, hasMore: boolean) =>
    hasMore ? texts.from(price(paise)) : price(paise);
  const draw = (
    slug: ShareSlug,
    icon: KitIconName,
    { id, title, imageKey }: { id: string; title: string; imageKey?: string | null },
    meta: string,
  ) => (
    <Thing
      key={id}
      {...{ icon, title, meta }}
      image={publicAssetUrl(imageKey)}
      path={pathOf(handle, slug, id)}
    />
  );
  return (
    <Block title={texts.offers}>
      {[
        ...offers.events.map((event) =>
          draw(
            'event',
            'cal',
            event,
            dotted(
              shortDateTimeInIndia(event.startsAt, strings),
              price(event.pricePaise),
              event.soldOut && texts.soldOut,
            ),
          ),
        ),
        ...offers.courses.map((course) => {
          // A null or 0 price takes the free wording before priceTag is reached, so the interval
          // is shown only beside a real amount.
          const { pricePaise, interval } = course;
          const meta = pricePaise ? qa1.get.priceTag(rupees(pricePaise), interval) : texts.freeCourse;
          return draw('course', 'book', course, meta);
        }),
        ...(offers.classes ?? []).map((each) => {
          const { pricePaise, interval, isFull } = each;
          const meta = pricePaise ? qa1.get.priceTag(rupees(pricePaise), interval) : texts.free;
          return draw('batch', 'users', each, dotted(meta, isFull && nicheB.batch.full));
        }),
        ...offers.products.map((product) =>
          draw(
            'product',
            'bag',
            product,
            dotted(least(product.pricePaise, product.priceFrom), product.soldOut && texts.soldOut),
          ),
        ),
        ...offers.madeToOrder.map((style) =>
          draw('style', 'box', style, least(style.pricePaise, style.priceFrom)),
        ),
      ]}
    </Block>
  );
}
