import { AccessibilityInfo, type HostInstance } from 'react-native';

/** Leads whoever listens to a part of the page. */
export function focusOn(part: HostInstance | null) {
  if (part) AccessibilityInfo.sendAccessibilityEvent(part, 'focus');
}
