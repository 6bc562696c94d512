import { type Href, router } from 'expo-router';

import { leaveUnlessAsked } from '@/kit/layout/leaveAskers';

let seesTab = false;
/** The frame of the app tells whether a tab is what one sees: in wide windows chats may lie below the tabs, too. */
export const noteSeenTab = (sees: boolean) => {
  seesTab = sees;
};

/** Goes to one of the tabs, taking away the pages that lie over them. */
export function goToTab(href: Href) {
  leaveUnlessAsked(() => {
    // In one step a browser would keep the page on top in its history, and go back to it.
    if (!seesTab && router.canDismiss()) router.dismissAll();
    router.navigate(href);
  });
}
