/** What the rules for some topics ask for, above a composer and below posts. */
export const postNotices = {
  chatLine: {
    title: 'Good to know',
    aboutNote: 'zelmora shows these lines because the rules for this topic ask for them.',
    sebiRegistered: (kind: string, number: string) => `SEBI ${kind} ${number} · for education only`,
    sebi_registration_for_market_notes: 'For education only, not investment advice',
    dermatologist_for_treatment: 'For skin problems, see a dermatologist',
    ad_label_on_tagged_products: 'Tagged products may be ads',
    listing_link_required: 'Check a job on the company’s own page',
  },
  members: {
    sebi_registration_for_market_notes: 'For education only, not investment advice.',
    dermatologist_for_treatment:
      'For skin problems, see a dermatologist. What you read here does not replace treatment.',
    ad_label_on_tagged_products: 'Ad: the creator may earn when you buy what is tagged.',
    listing_link_required: 'Check the job on the company’s own page before you apply.',
  },
  /** Said to those who write for the creator. */
  creator: {
    sebi_registration_for_market_notes: 'Add your SEBI registration before you write about investments.',
    dermatologist_for_treatment: 'Only a dermatologist may advise on treatment here.',
    ad_label_on_tagged_products: 'Posts with tagged products are marked as ads.',
    listing_link_required: 'Add a link to the company’s own page to every job.',
  },
  sebiRegistered: (kind: string, number: string) =>
    `The creator’s SEBI registration: ${kind} ${number}. For education only, not investment advice.`,
  sebiForCreator: (number: string) =>
    `The creator’s SEBI number ${number} shows under the team’s posts. Never promise returns.`,
  other: 'Special rules hold for this topic.',
  add: 'Add',
  gotIt: 'Got it',
};
