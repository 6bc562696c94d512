/*
 * Gives a page block its name and a one-line summary from the profile's current contents. Each
 * block has its own wording for the empty case, so callers can show the result without checking.
 */
import type { MyProfile, PageBlockKey } from '@/contract/profile';
import { featuredLine } from '@/core/format/featuredLine';
import { rupees } from '@/core/format/rupees';
import type { Strings } from '@/strings/Strings';

/**
 * Only the fields that are read here, so a caller does not need a complete profile.
 */
type Told = Pick<MyProfile, 'communities' | 'bookingTypes' | 'featured' | 'reviews' | 'links'>;

/** What a block of the page is called, and what is in it now. */
export function blockWords({ linkPage, manageTab }: Strings, key: PageBlockKey, page: Told) {
  const words = manageTab.linkPage;
  const { communities, bookingTypes, featured, reviews, links } = page;
  // Undefined for an empty list, as is the first call below; both are tested before use.
  const [community] = communities;
  const [call] = bookingTypes;
  // Exactly one community is named with its member count; none or several get the general title
  // and a number.
  const blocks: Record<PageBlockKey, [title: string, meta: string]> = {
    communities:
      community && communities.length === 1
        ? [words.blockJoinButton, words.blockJoinLine(community.name, community.memberCount)]
        : [linkPage.showCommunities, words.blockCommunitiesMeta(communities.length)],
    call: [
      words.blockCall,
      call ? words.blockCallMeta(call.title, rupees(call.pricePaise)) : words.blockCallNone,
    ],
    featured: featured
      ? [words.blockFeaturedNamed(featured.title), featuredLine(featured)]
      : [words.blockFeatured, words.blockFeaturedNone],
    reviews: [
      words.blockReviews,
      reviews ? words.blockReviewsMeta(reviews.average, reviews.count) : words.blockReviewsNone,
    ],
    offers: [linkPage.showCourses, words.blockOffersMeta],
    links: [words.blockLinks, links.map(({ label }) => label).join(', ') || words.blockLinksNone],
  };
  const [title, meta] = blocks[key];
  return { title, meta };
}
