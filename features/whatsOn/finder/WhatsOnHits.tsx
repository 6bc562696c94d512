/*
 * Shows a short preview of a search's feed as event rows under a section label, with a link that
 * opens the finder on the same term. The caller supplies the feed; nothing is read here.
 */
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import type { WhatsOnFeedPage } from '@/contract/whatsOn';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';

import { EventRow } from '../cards/EventRow';
import { FINDER_HREF } from '../itemHref';
import { useCardActions } from '../join/useCardActions';

/**
 * The link appears only above this number: a total of 3 is shown whole without one, a total of 4
 * shows three rows and "see all" with 4.
 */
const MOST = 3;

interface WhatsOnHitsProps {
  feed: WhatsOnFeedPage;
  term: string;
  first: boolean;
}

/** The first things that a search finds in What's on, and the way to all others. */
export function WhatsOnHits({ feed: { groups, total }, term, first }: WhatsOnHitsProps) {
  const { mineSearch, whatsOn } = useStrings();
  const router = useRouter();
  const { actions, sheets } = useCardActions();
  const hits = groups.flatMap(({ items }) => items).slice(0, MOST);
  return (
    <View>
      <SectionLabel
        first={first}
        text={mineSearch.whatsOn}
        action={total > MOST ? whatsOn.seeAllN(total) : undefined}
        onAction={() => router.push(`${FINDER_HREF}&q=${encodeURIComponent(term)}`)}
      />
      <Card kind="list">
        {hits.map((card) => (
          <EventRow key={card.key} card={card} onOpen={actions.onOpen} onPressIn={actions.onPressIn} />
        ))}
      </Card>
      {sheets}
    </View>
  );
}
