import type { KitIconName } from '@/kit/icons/kitIcons';
import type { NicheKey } from '@/kit/theme/niches';

/** Marks the topics of communities about something special. */
export const TOPIC_CHIP_ICON: Partial<Record<NicheKey, KitIconName>> = { ai_tools: 'ai' };
