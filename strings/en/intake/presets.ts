const you = 'About you';
const partner = 'About your partner';

/** The words of ready-made questions, by the kind of their set and their key. */
export const presets = {
  birth: {
    full_name: { label: 'Full name', section: you },
    birth_date: { label: 'Date of birth', section: you },
    birth_time: { label: 'Time', section: you },
    birth_place: { label: 'Place of birth', hint: 'Town and state', section: you },
  },
  goals: { question: { label: 'What would you like to know?' } },
  child: { child_age: { label: 'How old is your child?' } },
  file: { file: { label: 'Your file', hint: 'A photo or a PDF' } },
  partner: {
    partner_name: { label: 'Full name', section: partner },
    partner_day: { label: 'Date of birth', section: partner },
    partner_time: { label: 'Time', section: partner },
    partner_town: { label: 'Place of birth', hint: 'Town and state', section: partner },
  },
  skin: {
    skin_type: { label: 'Your skin', options: ['Dry', 'Oily', 'Mixed', 'Sensitive', 'Not sure'] },
    skin_concerns: {
      label: 'What bothers you?',
      options: ['Acne', 'Dark spots', 'Dryness', 'Fine lines', 'None of these'],
    },
    skin_products: { label: 'What do you use now?' },
    skin_photos: { label: 'Your skin in daylight', hint: 'No filter, no make-up.' },
  },
  style: {
    height_cm: { label: 'Height, cm' },
    style_budget: { label: 'Budget, ₹' },
    style_occasions: {
      label: 'What do you dress for?',
      options: ['Work', 'Every day', 'Weddings', 'Festivals', 'Travel'],
    },
    style_photos: { label: 'Outfits that you like', hint: 'Your own, or ones that you have seen.' },
  },
};
