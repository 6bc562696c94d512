import { Stack, usePathname } from 'expo-router';
import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { EmptyPair } from '@/shell/EmptyPair';
import { SubPage } from '@/shell/SubPage';

import { forgetDeadRoute } from './entryRoute';

interface NothingHereProps {
  onHome: () => void;
  second?: string;
  onSecond?: () => void;
  children?: ReactNode;
}

/** A link that leads nowhere, and the ways on. */
export function NothingHere({ onHome, children, ...second }: NothingHereProps) {
  const { edge } = useStrings().shell;
  const path = usePathname();
  useEffect(() => forgetDeadRoute(path), [path]);
  return (
    <>
      <Stack.Screen options={{ headerShown: false, title: edge.notFoundTitle }} />
      <SubPage title={edge.notFoundTitle} subtitle={edge.notFoundSub} fallback="/">
        <View style={{ height: 4 }} />
        <EmptyPair
          kitIcon="link"
          title={edge.notFoundHead}
          body={edge.notFoundBody}
          first={edge.goHome}
          onFirst={onHome}
          {...second}
        />
      </SubPage>
      {children}
    </>
  );
}
