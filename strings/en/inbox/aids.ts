/** What a thread says of help with replies before somebody asks for it. */
export const aids = {
  draftWithAi: 'Draft with AI',
  savedReplies: 'Saved replies',
  checkPill: 'AI draft · check it, then send',
  brandNote: 'AI never fills in a price · add yours before sending',
  assisted: 'AI-assisted',
  assistedOnlyYou: '“AI-assisted” shows only to you',
  priorityAnswered: 'Priority answered ·',
  creditsCount: (count: number) => `${count} credits`,
  areYours: 'are yours',
  sentTo: (name: string) => `Reply sent to ${name}`,
  failed: 'Could not draft a reply right now. Try again in a minute.',
  fromAnnouncements: 'From your announcements',
  sentUnread: 'Sent for you, unread',
  aiMeta: 'AI',
  autoTopic: { price: 'price question', access: 'access question', refund: 'refund question' },
};
