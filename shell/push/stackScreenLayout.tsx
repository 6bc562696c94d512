import { useNavigationState } from 'expo-router/react-navigation';
import { type ReactElement, useState } from 'react';

import { DeferBody, type PushNavigation } from './DeferBody';
import { PushSlide } from './PushSlide';

/** What a stack hands over about one of its screens. */
export interface StackScreen {
  route: { key: string; name: string };
  navigation: PushNavigation;
  children: ReactElement;
}

function StackBody({ route, navigation, children }: StackScreen) {
  const first = useNavigationState((state) => state.routes[0]?.key);
  // A screen stays what it was when it came, also when those before it go.
  const [pushed] = useState(first !== route.key);
  return (
    <PushSlide pushed={pushed}>
      <DeferBody defer={pushed} navigation={navigation}>
        {children}
      </DeferBody>
    </PushSlide>
  );
}

/** The layout of every screen of a stack: the first is simply there, the others arrive. */
export const stackScreenLayout = ({ route, navigation, children }: StackScreen) => (
  <StackBody route={route} navigation={navigation}>
    {children}
  </StackBody>
);
