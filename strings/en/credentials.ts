export const credentials = {
  badgeA11y: (kind: string) => `Checked: ${kind}`,
  types: {
    sebi_ra: 'SEBI research analyst',
    sebi_ria: 'SEBI investment adviser',
    dermatologist: 'Dermatologist',
    dietitian: 'Dietitian',
    therapist: 'Therapist',
    fssai: 'FSSAI food licence',
  },
  short: {
    sebi_ra: 'SEBI RA',
    sebi_ria: 'SEBI RIA',
    dermatologist: 'Dermatologist',
    dietitian: 'Dietitian',
    therapist: 'Therapist',
    fssai: 'FSSAI',
  },
  chatLine: {
    title: 'Good to know',
    aboutNote: 'zelmora shows these lines because the rules for this topic ask for them.',
    sebiRegistered: (kind: string, number: string) => `SEBI ${kind} ${number} · for education only`,
    sebi_registration_for_market_notes: 'For education only, not investment advice',
    dermatologist_for_treatment: 'For skin problems, see a dermatologist',
    ad_label_on_tagged_products: 'Tagged products may be ads',
    listing_link_required: 'Check a job on the company’s own page',
  },
};
