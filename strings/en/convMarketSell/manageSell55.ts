/**
 * Explains a listing that zelmora took off sale: new buyers are shut out, earlier orders stand,
 * and the seller can ask the team or edit it.
 */
export const manageSell55 = {
  title0MukhiRudrakshaMala: '{0} mukhi rudraksha mala',
  subRemedies0: 'Remedies · {0}',
  labelMoreOptions: 'More options',
  tagUnlisted: 'Unlisted',
  hUnlistedByZelmora: 'Unlisted by zelmora',
  mNobodyNewCan: 'Nobody new can buy it. People who bought it keep their orders.',
  sectionWhatToDo: 'What to do',
  actionAskTheTeam: 'Ask the team',
  actionEditListing: 'Edit listing',
};
