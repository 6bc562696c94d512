import type { ComponentType } from 'react';

import type { NicheKey } from '@/contract/niche';
import { awaitedPart } from '@/core/paint/awaitedPart';
import { usePreset } from '@/shell/niche/usePreset';

import { useHomeWidgetChoice } from '../widgets/useHomeWidget';

interface ChatsTodayProps {
  communityId: string;
  niche: NicheKey;
  logoUri?: string | null;
}

// A community shows one of them, so each brings its own code.
const CARDS: Partial<Record<NicheKey, ComponentType<ChatsTodayProps>>> = {
  gaming: awaitedPart(async () => (await import('./ScrimToday')).ScrimToday),
  sports: awaitedPart(async () => (await import('./BatchToday')).BatchToday),
  coding_skills: awaitedPart(async () => (await import('./CohortToday')).CohortToday),
  languages: awaitedPart(async () => (await import('./WordToday')).WordToday),
  parenting_kids: awaitedPart(async () => (await import('./ActivityToday')).ActivityToday),
  beauty: awaitedPart(async () => (await import('./RoutineToday')).RoutineToday),
  arts_crafts: awaitedPart(async () => (await import('./WorkshopToday')).WorkshopToday),
  business: awaitedPart(async () => (await import('./MastermindToday')).MastermindToday),
  health_nutrition: awaitedPart(async () => (await import('./MealPlanToday')).MealPlanToday),
  other: awaitedPart(async () => (await import('./CourseToday')).CourseToday),
};

export const hasOwnCard = (niche: NicheKey) => niche in CARDS;

/** The niche's own card of the day, unless the community has chosen another or none. */
export function ChatsToday({ communityId, niche, logoUri }: ChatsTodayProps) {
  const usual = usePreset(niche)?.homeWidget;
  const choice = useHomeWidgetChoice(communityId);
  const Card = CARDS[niche];
  if (!Card || (choice && choice !== usual)) return null;
  return <Card key={communityId} communityId={communityId} niche={niche} logoUri={logoUri} />;
}
