import { useQuery } from '@tanstack/react-query';

import type { WhatsOnCard } from '@/contract/whatsOn';
import { comingUpQuery } from '@/core/queries/whatsOn';
import { useWideKind } from '@/kit/layout/windowKind';

export const comingUpLimit = (wide: boolean) => (wide ? 10 : 5);

/** One read for the strip and for a member's day. */
export const useComingUp = () => useQuery(comingUpQuery(comingUpLimit(useWideKind() !== 'phone')));

export const comingUpHref = ({ key }: WhatsOnCard) => `/(app)/whats-on/${encodeURIComponent(key)}`;
