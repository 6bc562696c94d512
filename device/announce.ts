import { AccessibilityInfo } from 'react-native';

/** Says what has just come to those who hear the app. */
export const announce = (text: string) => AccessibilityInfo.announceForAccessibility(text);
