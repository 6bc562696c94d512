import { View } from 'react-native';

import type { HomeWidgetKind } from '@/contract/niche';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { KindToday } from '@/features/niche/today/views/KindToday';
import { NicheTodo } from '@/features/niche/today/views/NicheTodo';
import { TodaySheet } from '@/features/niche/today/views/TodaySheet';
import type { TodayView } from '@/features/niche/today/views/TodayView';
import { FlushScope } from '@/features/niche/widgets/pieces/WidgetBlock';
import { ItemCard, WidgetCard } from '@/features/niche/widgets/WidgetCard';
import type { GallerySection } from '@/kit/gallery/GallerySection';

const KINDS: Record<string, HomeWidgetKind[]> = {
  riverside: ['today_workout', 'job_alerts', 'deal_of_day', 'next_trip', 'course'],
  ledger: ['market_status', 'next_live'],
  chalk: ['exam_countdown', 'next_class'],
  tadka: ['todays_recipe'],
  dhaaga: ['shop_the_look', 'routine'],
  taara: ['horoscope'],
  nanhe: ['age_activity'],
};

const column = { gap: 12, width: 358, maxWidth: '100%' } as const;

const MEALS = [
  { label: 'Breakfast', text: 'Poha with peanuts' },
  { label: 'Lunch', text: 'Dal, rice and a bowl of curd, with cucumber on the side' },
];

const MARKET: TodayView = {
  kick: 'Market note · 8:45 am',
  title: 'Nifty 50 · Neutral',
  stats: {
    tiles: [
      { value: '24,410.35', label: 'Nifty 50' },
      { value: '−0.4%', label: 'Pre-open', tone: 'red' },
      { value: '9:15 am', label: 'Opens' },
    ],
    by: 'Posted by Vikram Iyer at 8:45 am',
  },
  minis: [],
};

/** The kinds that my demo communities can fill: as the today sheet, and as the niche widget. */
function Samples() {
  const { all } = useMyCommunities();
  const school = all.find(({ handle, role }) => handle === 'chalk' && role !== 'member');
  const cards = all.flatMap(({ id, handle }) => (KINDS[handle] ?? []).map((kind) => ({ id, kind })));
  return (
    <FlushScope.Provider value>
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 24 }}>
        <View style={column}>
          <TodaySheet view={MARKET} />
          {school ? <NicheTodo communityId={school.id} niche="coding_skills" /> : null}
          {cards.map(({ id, kind }) => (
            <KindToday key={kind} communityId={id} niche="music_dance" kind={kind} />
          ))}
        </View>
        <View style={column}>
          {cards.map(({ id, kind }) => (
            <WidgetCard key={kind} creator communityId={id} kind={kind} />
          ))}
          <ItemCard kind="meal_plan" item={{ title: 'A light Monday', rows: MEALS }} />
        </View>
      </View>
    </FlushScope.Provider>
  );
}

export const section: GallerySection = { title: 'KindCards', Samples };
