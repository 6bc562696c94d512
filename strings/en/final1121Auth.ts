export const final1121Auth = {
  languageA11y: 'Language',
  audienceA11y: 'How will you use zelmora?',
  asFan: 'I’m a fan',
  asCreator: 'I’m a creator',
  termsBefore: 'By continuing you accept our ',
  termsTerms: 'terms',
  termsAnd: ' and ',
  termsPrivacy: 'privacy policy',
  termsAfter: '.',
};
