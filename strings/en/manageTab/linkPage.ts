import { grouped } from '../../grouped';

export const linkPage = {
  purpose: (what: string | null | undefined) =>
    what
      ? `One link for Instagram or YouTube. It opens your page with ${what} and what you sell.`
      : 'One link for Instagram or YouTube. It opens your page and what you sell.',
  subPhone: 'Type the ten digits of the number. People write to you with one tap.',
  subUsername: 'Type the name, or paste the address of the profile.',
  subAddress: 'Paste or type the address of a page.',
  subEdit: 'People see the title and the line under it.',
  blocks: 'On your page',
  blocksPurpose: 'Switch off what you do not need. Press a row to move it.',
  blockAbout: 'About you',
  edit: 'Edit',
  add: 'Add',
  blockJoinButton: 'Join button',
  blockJoinLine: (name: string, members: number) =>
    `${name} · ${members === 1 ? '1 member' : `${grouped(members)} members`}`,
  blockCommunitiesMeta: (count: number) =>
    count === 1 ? '1 community' : `${grouped(count)} communities, each with its join button`,
  blockCall: 'Book a call',
  blockCallMeta: (title: string, price: string) => `${title} · ${price}`,
  blockCallNone: 'Set up calls first, then they show here',
  blockFeaturedNamed: (title: string) => `Put forward: ${title}`,
  blockFeatured: 'One thing put forward',
  blockFeaturedNone: 'A course, an event or a product at the top of your page',
  blockReviews: 'Reviews',
  blockReviewsMeta: (average: number, count: number) =>
    `★ ${average} · ${count === 1 ? '1 review' : `${grouped(count)} reviews`}`,
  blockReviewsNone: 'They show once people have written some',
  blockOffersMeta: 'What people can book or buy now',
  blockLinks: 'Links',
  blockLinksNone: 'No links yet',
  pickFeatured: 'Choose what to put forward',
  pickFeaturedSub: 'People see it with its price and picture.',
  pickNone: 'Courses, events and products that you publish can be chosen here.',
  noFeatured: 'Put nothing forward',
  reviewsNote: 'Only people who took part or bought something can write reviews, and you cannot change them.',
  blockSheetSub: 'Move it to where people should see it.',
  moveUp: 'Move up',
  moveDown: 'Move down',
};
