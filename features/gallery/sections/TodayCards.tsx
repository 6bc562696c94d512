/*
 * Shows the cards that each niche puts on the day's page. Five kinds of card are tried against
 * every community by id, and each card gets nothing but that id to work from. Below them stands
 * one language community page with fixed texts, whose buttons answer with a toast and whose tab is
 * held here.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { BatchToday } from '@/features/niche/today/BatchToday';
import { CohortToday } from '@/features/niche/today/CohortToday';
import { CommLang01 } from '@/features/niche/today/CommLang01';
import { CourseToday } from '@/features/niche/today/CourseToday';
import { MastermindToday } from '@/features/niche/today/MastermindToday';
import { WorkshopToday } from '@/features/niche/today/WorkshopToday';
import { showToast } from '@/kit/dialogs/showToast';
import type { GallerySection } from '@/kit/gallery/GallerySection';

/**
 * Stands in for every action of the language page except switching tabs, which really changes
 * state.
 */
const pressed = () => showToast('Pressed');

/** The niches' own cards, for whichever of my communities has what they show. */
function Samples() {
  // The tab only feeds the language page. The cards above are keyed by card name and community id
  // together, because the same community appears once under each of the five names and its id
  // alone would repeat. Two communities give ten cards.
  const [tab, setTab] = useState(0);
  const { all } = useMyCommunities();
  return (
    <View style={{ gap: 12, maxWidth: 480 }}>
      {Object.entries({ BatchToday, CohortToday, CourseToday, WorkshopToday, MastermindToday }).flatMap(
        ([name, Card]) => all.map(({ id }) => <Card key={`${name} ${id}`} communityId={id} />),
      )}
      <CommLang01
        name="Bolo English"
        about="One word a day, said out loud."
        span="Word of the day"
        wordText="Reluctant"
        meaningText="ri-LUK-tunt · not wanting to do something"
        tab={tab}
        rows1={[{ text: 'Speaking practice', meta: '214 learners', action: { label: 'Join' } }]}
        onTab={setTab}
        onBack={pressed}
        onHeaderSearch={pressed}
        onHeaderShare={pressed}
        onHearIt={pressed}
        onUseItInASentence={pressed}
        onOpen={pressed}
        onAction={pressed}
      />
    </View>
  );
}

export const section: GallerySection = { title: 'TodayCards', Samples };
