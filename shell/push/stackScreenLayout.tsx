import type { ReactElement } from 'react';

import { DeferBody, type PushNavigation } from './DeferBody';
import { PushSlide } from './PushSlide';

/** What a stack hands over about one of its screens. */
export interface StackScreen {
  route: { key: string; name: string };
  navigation: PushNavigation & { getState: () => { routes: readonly { key: string }[] } | undefined };
  children: ReactElement;
}

/** The layout of every screen of a stack: the first is simply there, the others arrive. */
export function stackScreenLayout({ route, navigation, children }: StackScreen) {
  const pushed = navigation.getState()?.routes[0]?.key !== route.key;
  return (
    <PushSlide pushed={pushed}>
      <DeferBody defer={pushed} navigation={navigation}>
        {children}
      </DeferBody>
    </PushSlide>
  );
}
