import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';

import { accentOf } from '../../communities/communityLook';
import { CommunityPill } from '../pieces/communities/CommunityPill';
import { KitTabBar, type TabBarItem } from '../../tabs/KitTabBar';
import type { PlaceKey, TabRoute } from '../../tabs/tabRoutes';
import { usePlaceItems } from '../../tabs/usePlaceItems';
import type { RailCommunity, RailItem } from '../../wide/RailItem';
import { TabletRail } from '../../wide/TabletRail';
import { WebRail } from '../../wide/WebRail';
import { WideSidebar } from '../pieces/wide/WideSidebar';
import { sampleCommunities } from '../sampleCommunities';

const nothing = () => undefined;

const communities = sampleCommunities.map(({ id, name, theme }, at): RailCommunity => ({
  key: id,
  name,
  logoUri: null,
  unread: at * 60,
  accent: accentOf(theme),
  on: at === 0,
  onPress: nothing,
}));

function Samples() {
  const items = usePlaceItems();
  const [place, setPlace] = useState<TabRoute>('index');
  const [key, setKey] = useState<PlaceKey>('home');
  const nav: RailItem[] = [
    { key: 'index', label: items.index.label },
    { key: 'messages', label: items.messages.label, count: 3, dot: true },
    { key: 'activity', label: items.activity.label, count: 0, dot: true },
    { key: 'studio', label: items.studio.label },
  ];
  const bar: TabBarItem[] = [
    { key: 'home', label: items.index.label },
    { key: 'chats', label: items.messages.label, count: 100, dot: true },
    { key: 'me', label: items.me.label, dot: true },
  ];
  const rail = { nav, value: place, onChange: setPlace };
  return (
    <>
      <Sample label="Places at the bottom, docked and floating">
        <View style={{ height: 170 }}>
          <KitTabBar items={bar} value={key} onChange={setKey} floating style={{ bottom: 90 }} />
          <KitTabBar items={bar} value={key} onChange={setKey} />
        </View>
        <View style={{ alignSelf: 'flex-start' }}>
          <CommunityPill name="Riverside Runners" hue="green" unread={100} onPress={nothing} />
        </View>
      </Sample>
      <Sample label="Places at the side">
        <View style={styles.rails}>
          <TabletRail {...rail} communities={communities} />
          <WebRail {...rail} compact width={84} />
          <WebRail {...rail} width={262} />
          <WideSidebar {...rail} communitiesLabel={items.community.label} communities={communities} />
        </View>
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'Places', Samples };

const styles = StyleSheet.create({ rails: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, height: 560 } });
