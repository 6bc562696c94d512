import { grouped } from '../grouped';

const busy = (postsPerWeek: number) => {
  if (postsPerWeek >= 7) {
    const perDay = Math.round(postsPerWeek / 7);
    return perDay === 1 ? '1 post a day' : `${perDay} posts a day`;
  }
  const perWeek = Math.round(postsPerWeek);
  if (perWeek < 1) return '';
  return perWeek === 1 ? '1 post a week' : `${perWeek} posts a week`;
};

export const p17Groups = {
  busy,
  languagesLabel: 'Languages',
  settings: {
    change: 'Change',
    paidStays: 'Members pay to get in. A paid group stays paid.',
    paidHint: 'Members pay to get in. You can make it free; a free group can’t become paid again.',
    makeFree: 'Make free',
    makeFreeTitle: (group: string) => `Make ${group} free?`,
    makeFreeBody:
      'Anyone in the community can join it. Members’ plans stop renewing, so nobody is charged again. They stay in the group, and what they already paid is not refunded. You can’t make it paid again: for a paid group, make a new one.',
    makeFreeRead: 'Whoever joins can read what members have written so far.',
    makeFreeCourses:
      'A course that comes only with this group becomes free, too, unless you set its price first.',
    makeFreeYes: 'Make it free',
    makeFreeNo: 'Keep it paid',
    makingFree: 'Making it free…',
    madeFree: 'The group is free now. Members were told their plans stop.',
    freeStaysFree: 'A free group can’t become paid. To charge for a group, make a new paid group.',
    typeTitle: 'Group type',
    typeSub: 'Who can post and who can get in',
    types: {
      public: { title: 'Everyone chats', meta: 'Every member can post. You can hold posts.' },
      broadcast: { title: 'Channel', meta: 'Only you post. Members read and react.' },
      private: {
        title: 'Ask to join',
        meta: 'People ask and you let each one in. If anyone could join, they now ask.',
      },
    },
    endsOn: 'Ends on',
    noEnd: 'No end date',
    endsHelp: 'After this day the group is archived. Its history stays, and Unarchive brings it back.',
    endsPaidToo: 'Its plans end, too. If you bring it back later, members have to join and pay again.',
    applications: 'Applications',
    questions: 'Questions for applicants',
    applyBy: 'Apply by',
    applyByNone: 'No last day',
    applyByHelp: 'After this day nobody can send an application',
    place: 'Place',
    placePlaceholder: 'A city, or Online',
    placeHelp: 'Where the group meets',
    callFirst: 'Short call before you decide',
    callFirstHelp: 'Applicants see a call step between your review and your decision',
  },
  about: {
    photosFiles: 'Photos and files',
    shared: (count: number) => `${grouped(count)} shared`,
    sharedNone: 'Nothing shared yet',
  },
  mastermind: {
    applyBy: (date: string) => `Apply by ${date}`,
    closes: (date: string) => `closes ${date}`,
    closed: (date: string) => `closed ${date}`,
    closedOn: (date: string) => `Applications closed on ${date}`,
    closedButton: 'Applications closed',
    members: (count: number) => (count === 1 ? '1 member' : `${count} members`),
    where: (place: string) => `Meets in ${place}`,
    callStep: 'Short call',
    callMeta: 'To check it is a fit',
  },
  application: {
    see: 'See your application',
    sentOn: (date: string) => `sent ${date}`,
    read: 'Read',
    reviewMeta: 'Reading it now',
    callStep: 'Short call',
    callMeta: 'If it looks like a fit',
    callAsked: (date: string) => `Asked for on ${date}`,
    callHead: (name: string) => `${name} would like a short call`,
    callFor: (group: string) => `the call for ${group}`,
    inHead: (group: string) => `You're in ${group}`,
    inBody: 'Open the group to say hello.',
    notHead: 'Not this time',
    againOn: (date: string) => `You can apply again from ${date}.`,
    againNow: 'You can apply again now.',
    openGroup: 'Open group',
    message: (name: string) => `Message ${name}`,
    meanAccepted: "You're in the group",
    meanNot: 'Apply again in 7 days',
    yourAnswer: 'Your answer',
    noQuestion: 'Why you want to join',
    noAnswer: "You didn't write an answer.",
    emptyTitle: 'No application yet',
    emptyBody: (name: string) =>
      `When you apply, this page shows where it stands: sent, ${name} reading it, and the decision.`,
    emptyClosed: (date: string) => `Applications closed on ${date}. You can't apply now.`,
    applyByLine: (date: string) => `Apply by ${date}.`,
  },
};
