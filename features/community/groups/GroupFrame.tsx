/*
 * Puts a page around a group's chat into ActionScreen, with Bar on top and foot as its row of
 * buttons. Whatever isn't foot or children is passed through to Bar. The title also goes to the
 * route, whose own header is hidden so that there aren't two.
 */
import { Stack as Route } from 'expo-router';
import type { ReactNode } from 'react';

import { ONE_COLUMN_MAX } from '@/kit/layout/windowKind';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { Stack } from '@/kit/page/Stack';
import { SubTop } from '@/kit/top/SubTop';
import { usePaneBack } from '@/shell/usePaneBack';

interface BarProps {
  title: string;
  sub?: string;
  leading?: ReactNode;
  right?: ReactNode;
}

const Bar = ({ sub, ...top }: BarProps) => (
  <SubTop {...top} subtitle={sub} maxWidth={ONE_COLUMN_MAX} onBack={usePaneBack()} />
);

interface GroupFrameProps extends BarProps {
  /** The page's main buttons. */
  foot?: ReactNode;
  children: ReactNode;
}

/** The frame of the pages around a group's chat. */
export function GroupFrame({ foot, children, ...bar }: GroupFrameProps) {
  return (
    <ActionScreen top={<Bar {...bar} />} bar={foot}>
      <Route.Screen options={{ headerShown: false, title: bar.title }} />
      <Stack style={{ paddingTop: 12 }}>{children}</Stack>
    </ActionScreen>
  );
}
