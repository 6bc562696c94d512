/** What plans that are sold elsewhere open here. */
export const planGroups = {
  title: 'Plans sold elsewhere',
  purpose: 'Choose which groups and courses each of these plans opens here.',
  channel: (creator: string) => `Only ${creator || 'the creator'} and the team post here`,
  paid: (price: string) => `Members pay ${price}`,
  paidBare: 'Members pay for it',
  ask: 'Members ask to join',
  chats: 'All members chat here',
  needsPlan: 'Paid',
  askTag: 'On request',
  open: 'Open',
  newPlan: 'New plan',
  planId: 'Plan ID in the other app',
  notSaved: 'A plan without an ID is not saved.',
  label: 'Name, for you and your team',
  groups: 'Groups it opens',
  courses: 'Courses it opens',
  add: 'Add a plan',
  remove: 'Remove this plan',
  twice: 'This plan is in the list already.',
  grace: (days: number) =>
    days === 1
      ? 'After a missed payment, access stays for 1 day.'
      : `After a missed payment, access stays for ${days} days.`,
  save: 'Save',
  saved: 'Saved. It holds for everybody who pays there.',
};
