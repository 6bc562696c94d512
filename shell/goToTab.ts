import { type Href, router } from 'expo-router';

import { leaveUnlessAsked } from '@/kit/layout/leaveAskers';

/** Goes to one of the tabs, taking away the pages that lie over them. */
export function goToTab(href: Href) {
  leaveUnlessAsked(() => {
    // In one step a browser would keep the page on top in its history, and go back to it.
    if (router.canDismiss()) router.dismissAll();
    router.navigate(href);
  });
}
