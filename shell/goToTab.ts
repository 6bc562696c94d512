import { type Href, router } from 'expo-router';

/** Goes to one of the tabs, taking away the pages that lie over them. */
export function goToTab(href: Href) {
  if (router.canDismiss()) router.dismissTo(href);
  else router.navigate(href);
}
