/*
 * Sets a loading tab's placeholders under a TabTop with the real title and buttons. Neither
 * scrolling nor the buttons do anything yet.
 */
import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { KitIconName } from '@/kit/icons/kitIcons';
import { TabTop } from '@/kit/top/TabTop';
import { pageX } from '@/kit/theme/sizes';
import { TopButton } from '@/kit/buttons/TopButton';

interface TabFrameProps {
  title: string;
  /**
   * The icon doubles as React key, so no icon may come twice in one bar.
   */
  buttons: readonly { icon: KitIconName; label: string }[];
  children?: ReactNode;
}

/** A tab that still loads, under the top bar it will have. */
export function TabFrame({ title, buttons, children }: TabFrameProps) {
  // Only the bottom inset is added here, to keep the last placeholder clear of the screen's edge.
  const { bottom } = useSafeAreaInsets();
  return (
    <ScrollView
      scrollEnabled={false}
      showsVerticalScrollIndicator={false}
      style={{ flex: 1 }}
      contentContainerStyle={{ paddingHorizontal: pageX, paddingBottom: bottom }}
    >
      <TabTop
        title={title}
        right={buttons.map(({ icon, label }) => (
          <TopButton key={icon} kitIcon={icon} label={label} onPress={() => undefined} />
        ))}
      />
      {children}
    </ScrollView>
  );
}
