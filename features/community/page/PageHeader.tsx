import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Logo } from '@/kit/marks/Logo';
import { Skeleton, upTo } from '@/kit/states/Skeleton';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { CommunityHeader } from '../header/CommunityHeader';
import type { HeaderInfo } from '../header/HeaderInfo';
import { type HighlightItem, Highlights } from '../header/Highlights';
import { PinnedBar } from '../header/PinnedBar';
import { type OpenSwitcher, SwitchButton, SwitchName } from '../switcher/openers';
import { CHATS, type SectionSpy } from './sectionSpy';

interface PageHeaderProps {
  spy: SectionSpy;
  info: HeaderInfo;
  /** The posts that wait in the chats. */
  unread: number;
  onBack?: () => void;
  onSwitch?: OpenSwitcher;
  actions: ReactNode;
}

function useHighlights(spy: SectionSpy, unread: number): HighlightItem[] {
  const { chats } = useStrings().community;
  const blocks = useStore(spy.store, (state) => state.blocks) ?? [];
  const first = { key: CHATS, label: chats.title, icon: 'chats', tone: 'blue', badge: unread } as const;
  const sections = blocks.flatMap(({ key, chip }) => (chip ? [{ key, ...chip }] : []));
  // A page of chats alone has nowhere to jump.
  if (sections.length === 0) return [];
  return [first, ...sections].map((item) => ({ ...item, onPress: () => spy.jump(item.key) }));
}

const HighlightsLoading = () => (
  <View style={styles.loading}>
    {upTo(4).map((at) => (
      <Skeleton key={at} style={styles.block} />
    ))}
  </View>
);

interface FullHeaderProps extends PageHeaderProps {
  onAbout: () => void;
  onCreator?: () => void;
}

/** The header as it scrolls with the page. */
export function PageHeader({ spy, unread, onAbout, ...header }: FullHeaderProps) {
  const { page } = useStrings().community;
  const isKnown = useStore(spy.store, (state) => state.blocks !== null);
  // While the bar covers it, a new section does not draw the cover card again.
  const selected = useStore(spy.store, (state) => (state.folded ? CHATS : state.selected));
  return (
    <CommunityHeader
      {...header}
      folded={false}
      topLead={<SwitchButton name={header.info.name} onOpen={header.onSwitch} />}
      creatorAction={<Button variant="mini" title={page.about} onPress={onAbout} />}
      highlights={useHighlights(spy, unread)}
      selected={selected}
      tabs={isKnown ? null : <HighlightsLoading />}
    />
  );
}

/** The bar that takes its place, with the sections as chips that follow the scroll. */
export function CompactHeader({ spy, unread, top, onSwitch, ...header }: PageHeaderProps & { top: number }) {
  const { c } = useTheme();
  const folded = useStore(spy.store, (state) => state.folded);
  const selected = useStore(spy.store, (state) => state.selected);
  const items = useHighlights(spy, unread);
  if (!folded) return null;
  const { info } = header;
  const lead = (
    <View style={styles.lead}>
      <SwitchName name={info.name} onOpen={onSwitch}>
        <Logo uri={info.logoUri} name={info.name} of={info} size={44} />
        <View style={styles.words}>
          <Text numberOfLines={1} style={[typeStyle('row'), { color: c.ink }]}>
            {info.name}
          </Text>
          {info.line ? (
            <Text numberOfLines={1} style={[typeStyle('metaSm'), { color: c.meta }]}>
              {info.line}
            </Text>
          ) : null}
        </View>
      </SwitchName>
    </View>
  );
  return (
    <PinnedBar id="community-compact" top={top} onHeight={spy.setCover}>
      <CommunityHeader
        {...header}
        folded
        foldedLead={lead}
        tabs={items.length > 0 ? <Highlights small items={items} selected={selected} /> : null}
      />
    </PinnedBar>
  );
}

const styles = StyleSheet.create({
  loading: { flexDirection: 'row', gap: 8, paddingTop: 14 },
  block: { flex: 1, height: 80, borderRadius: 22 },
  lead: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center' },
  words: { flexShrink: 1, minWidth: 0, marginLeft: 4 },
});
