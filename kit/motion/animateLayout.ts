import { LayoutAnimation } from 'react-native';

import { prefersReducedMotion } from './reducedMotion';

/** The next change of the screen's layout moves instead of jumping. */
export function animateLayout() {
  if (prefersReducedMotion()) return;
  const fade = { type: 'easeInEaseOut', property: 'opacity' } as const;
  LayoutAnimation.configureNext({
    duration: 180,
    create: fade,
    update: { type: 'easeInEaseOut' },
    delete: fade,
  });
}
