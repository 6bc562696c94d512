export const myPage = {
  card: 'Share card',
  cardHelp: 'Your page as a picture, for a status or a story.',
  noHandle: 'Take a link for your page first. Then your card is ready.',
  formatWhatsapp: 'WhatsApp',
  formatStory: 'Story',
  download: 'Save',
  share: 'Share',
  moreLooks: 'More looks',
};
