/*
 * Labels the tools for running a community: the content manager's page, held posts, appeals and
 * reports. manageSafe19 and manageSafe20 repeat the same title and three segment labels, so a
 * change to one belongs in both. They differ in what is waiting: members who want a second look
 * within {0} hours, or reported posts that are still up.
 */
import { manageMoney11 } from './convModeration/manageMoney11';

export const convModeration = {
  manageMoney11,
  manage06: {
    titleManage: 'Manage',
    labelSearch: 'Find a tool',
    purposeYouReAContent: 'You’re a content manager of {0}.',
    m0You: 'Since {0} · {1}',
  },
  manageSafe19: {
    titleHeldPosts: 'Held posts',
    subSafety0: 'Safety · {0}',
    actionRules: 'Rules',
    purposeMembersAskingYou: 'Members who ask you to look again. You have {0} hours.',
    segHeld: 'Held',
    segAppeals: 'Appeals',
    segReports: 'Reports',
    actionKeepIt: 'Keep it',
    noteTheDecision: 'The decision stands, and the member hears why.',
  },
  manageSafe20: {
    titleHeldPosts: 'Held posts',
    subSafety0: 'Safety · {0}',
    actionRules: 'Rules',
    purposeLivePostsAnd: 'Posts and comments that members reported. They are still up.',
    segHeld: 'Held',
    segAppeals: 'Appeals',
    segReports: 'Reports',
  },
  manageSafe11: {
    titleModeration: 'Moderation',
    labelOpenSafety: 'Open the rules',
  },
};
