/*
 * Shows the event samples in the app's real rows, so that the fixtures can be checked by eye and
 * by search. The typed text goes to the feed and the cities, which filter by it, while the
 * coming-up list and the plan stay the same whatever is typed. Nothing is fetched.
 */
import { useState } from 'react';
import { View } from 'react-native';

import type { WhatsOnCard } from '@/contract/whatsOn';
import { NO_WHATS_ON_FILTERS } from '@/core/queries/whatsOnFeed';
import { EventRow } from '@/features/whatsOn/cards/EventRow';
import { Card } from '@/kit/cards/Card';
import { SearchField } from '@/kit/fields/SearchField';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { Text } from '@/kit/text/Text';

import { fixtureCities, fixtureComingUp, fixtureFeed, fixturePlan } from '../whatsOnSamples/fixtures';

const nothing = () => undefined;

/** The samples name pictures that the app does not carry. */
const faceless = (card: WhatsOnCard): WhatsOnCard => ({
  ...card,
  creator: { ...card.creator, avatarKey: null },
});

/**
 * The feed trims the text but the cities do not, so a leading space still finds events and yet
 * empties the line of cities.
 */
function Samples() {
  const [q, setQ] = useState('');
  // Feed groups without a match are absent, so a search that finds nothing leaves just the three
  // coming-up cards. Keys double as labels, and the added key must differ from those of the feed.
  const lists = [
    ...fixtureFeed({ ...NO_WHATS_ON_FILTERS, q }).groups,
    { key: 'coming up', items: fixtureComingUp(3).items },
  ];
  return (
    <View>
      <SearchField placeholder="Search the samples" value={q} onChangeText={setQ} />
      {lists.map(({ key, items }) => (
        <View key={key}>
          <SectionLabel text={key} />
          <Card kind="list" divided>
            {items.map((card) => (
              <EventRow key={card.key} card={faceless(card)} onOpen={nothing} />
            ))}
          </Card>
        </View>
      ))}
      <SectionLabel text="plan" />
      <Card kind="list" divided>
        {fixturePlan()
          .groups.flatMap(({ items }) => items)
          .map(({ key, title, status, startsAt }) => (
            <Row key={key} title={title} meta={`${status} · ${new Date(startsAt).toLocaleString('en-IN')}`} />
          ))}
      </Card>
      <SectionLabel text="cities" />
      <Text>{fixtureCities(q).popular.join(', ')}</Text>
    </View>
  );
}

export const section: GallerySection = { title: 'WhatsOnSamples', Samples };
