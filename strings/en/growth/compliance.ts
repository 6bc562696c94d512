export const compliance = {
  subtitle: 'GST and what finance creators must show',
  subtitleOther: 'GST on what you sell',
  gst: 'Your GST number',
  finance: 'You write about money and markets',
  financeBody: 'Posts with market notes need your SEBI registration. Members see its number under them.',
  registration: 'SEBI registration',
  registrationLine: 'Add it, or see how the check goes',
  labels: 'Paid posts',
  labelsBody: 'When a brand paid for a post, turn on its label.',
  labelsLine: 'Deals with brands',
};
