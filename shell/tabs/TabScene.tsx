import { type ReactNode, use } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLocale } from '@/core/locale/useLocale';
import { InTabsContext } from '@/kit/layout/safeBottom';
import { useWideShell } from '@/kit/layout/windowKind';

import { CoveredFreeze } from '../push/CoveredFreeze';
import { OwnColours } from './OwnColours';
import { SceneCanvas } from './SceneCanvas';
import { TabsCovered } from './TabsCovered';
import { WindowInsets } from './windowInsets';

interface TabSceneProps {
  name: string;
  children: ReactNode;
}

/** Reels have a black ground, and the community's cover begins under the status bar. */
function Ground({ name, children }: TabSceneProps) {
  const top = use(WindowInsets)?.top ?? 0;
  const wide = useWideShell();
  if (name === 'reels') return <View style={[styles.black, wide && { paddingTop: top }]}>{children}</View>;
  return <SceneCanvas top={name === 'community' ? 0 : top}>{children}</SceneCanvas>;
}

/** What every tab stands on. In another language it begins anew: times stay as they were first written. */
export const TabScene = ({ name, children }: TabSceneProps) => (
  <InTabsContext value>
    <CoveredFreeze covered={use(TabsCovered)}>
      <OwnColours>
        <Ground key={useLocale()} name={name}>
          {children}
        </Ground>
      </OwnColours>
    </CoveredFreeze>
  </InTabsContext>
);

const styles = StyleSheet.create({ black: { flex: 1, backgroundColor: '#000' } });
