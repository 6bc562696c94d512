import { Tag, type TagTone } from '@/kit/marks/Tag';
import { radius } from '@/kit/theme/sizes';

const TONES = { mint: 'mint', gold: 'gold', line: 'plain', accent: 'soft' } satisfies Record<string, TagTone>;

const shape = {
  borderRadius: radius.sm,
  paddingHorizontal: 8,
  paddingVertical: 3,
  maxWidth: '100%',
} as const;

export const Pill = ({ label, tone = 'line' }: { label: string; tone?: keyof typeof TONES }) => (
  <Tag label={label} tone={TONES[tone]} style={shape} />
);
