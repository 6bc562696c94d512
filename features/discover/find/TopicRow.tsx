import type { NicheKey } from '@/contract/niche';
import { INTEREST_NICHES } from '@/core/session/useInterests';
import { Strip } from '@/kit/layout/Strip';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { nicheMark } from '@/shell/niche/nicheColors';
import { useNicheShort } from '@/shell/niche/nicheWords';

import { useTopics } from '../useTopics';
import { TopicTile } from './TopicTile';

const ICONS = {
  trading_finance: 'chart',
  exam_prep: 'book',
  fitness: 'dumbbell',
  careers: 'briefcase',
  wellness: 'heart',
  cooking: 'utensils',
  travel: 'plane',
  lifestyle_fashion: 'bag',
  gadgets_tech: 'devices',
  other: 'grid',
  spiritual_astrology: 'moon',
  music_dance: 'music',
  languages: 'globe',
  coding_skills: 'code',
  parenting_kids: 'users',
  beauty: 'sparkle',
  arts_crafts: 'palette',
  business: 'wallet',
  gaming: 'game',
  sports: 'trophy',
  health_nutrition: 'coffee',
  ai_tools: 'ai',
} satisfies Record<NicheKey, KitIconName>;

/** The person's own topics first. A second press lets go of the chosen one. */
export function TopicRow({ chosen, onChoose }: { chosen?: NicheKey; onChoose: (topic?: NicheKey) => void }) {
  const wordOf = useNicheShort();
  const topics = [...new Set([...useTopics(), ...INTEREST_NICHES])];
  return (
    <Strip>
      {topics.map((topic) => (
        <TopicTile
          key={topic}
          label={wordOf(topic)}
          icon={ICONS[topic]}
          iconColor={nicheMark(topic)}
          on={topic === chosen}
          onPress={() => onChoose(topic === chosen ? undefined : topic)}
        />
      ))}
    </Strip>
  );
}
