/*
 * Lists what a visitor can look forward to in a community: the event their link was about, what
 * members get, the other events, and the rules. Each block is left out when it has nothing to
 * show, so an empty page draws no bare headings. One opener is shared by the event rows and the
 * gains, which carries the invite code into the next route. A note on registration closes the list
 * when both the niche and the creator's credentials call for it.
 */
import { useQuery } from '@tanstack/react-query';
import { type Href, useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { asInIndia } from '@/contract/agreed/indiaDates';
import type { PublicCommunityPage } from '@/contract/join';
import type { NicheKey } from '@/contract/niche';
import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { creatorProfileQuery } from '@/core/queries/creators';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { Row } from '@/kit/rows/Row';
import { SectionLabel } from '@/kit/page/SectionLabel';

import { openRoute } from '../links/itemPath';
import { dayRange } from './dayRange';
import { RuleList } from './RuleList';
import { gainsOf, WhatYouGet } from './WhatYouGet';

interface CommunitySectionsProps {
  page: PublicCommunityPage;
  eventId: string | null;
  refCode?: string;
}

/**
 * Credential types that count as a registration; one of them is enough for the note at the end.
 */
const SEBI = ['sebi_ra', 'sebi_ria'];
/** Where notes on the market can be posted. Elsewhere it would sound as if somebody had checked the community. */
const WITH_MARKET_NOTES: readonly NicheKey[] = ['trading_finance', 'other'];

/** What comes up in a community, what its members get, and its rules. */
export function CommunitySections({ page, eventId, refCode }: CommunitySectionsProps) {
  const router = useRouter();
  const strings = useStrings();
  const { discover, shareItem } = strings;
  // Without a handle the query stays off and creator stays undefined. The rest of the sections do
  // not wait for it.
  const { data: creator } = useQuery({
    ...creatorProfileQuery(page.creator.handle),
    enabled: Boolean(page.creator.handle),
  });
  // A community with no niche counts as being on the markets. One with a niche outside the list
  // does not, and then the note stays away even if its creator is registered.
  const isOnMarkets = !page.niche || WITH_MARKET_NOTES.includes(page.niche);
  // Undefined until the creator has loaded, which hides the note just as false does: it is never
  // shown before the credentials are known.
  const isRegistered = creator?.profile.credentials.some(({ type }) => SEBI.includes(type));
  // The slug is typed as a plain string because gainsOf gets this function too. The casts only
  // satisfy the compiler and check nothing when the app runs.
  const open = (slug: string, id: string) =>
    router.push(openRoute({ slug: slug as 'event', id, handle: page.handle }, refCode) as Href);
  // With events a, b and c and an eventId of b, wanted holds b and others holds a and c. If the id
  // is null, or its event is not on the page, wanted is empty and all events come under the later
  // heading.
  const wanted = page.events.filter(({ id }) => id === eventId);
  const others = page.events.filter(({ id }) => id !== eventId);
  const gains = gainsOf(page, strings, open);
  // An event without an end uses its start for both sides of the day range. The row for the wanted
  // event has no chevron and no press handler, since the visitor has already come by its link.
  const eventRows = (events: PublicCommunityPage['events']) => (
    <Card kind="list" divided>
      {events.map(({ id, title, startsAt, endsAt, location, soldOut }) => (
        <Row
          key={id}
          leading={<KitTile icon="cal" />}
          title={title}
          meta={dotted(
            soldOut && strings.events.soldOut,
            dayRange(asInIndia(startsAt), asInIndia(endsAt ?? startsAt)),
            location,
          )}
          chevron={id !== eventId}
          onPress={id === eventId ? undefined : () => open('event', id)}
        />
      ))}
    </Card>
  );
  return (
    <View style={styles.sections}>
      {wanted.length ? (
        <View>
          <SectionLabel first text={shareItem.linkOpened} />
          {eventRows(wanted)}
        </View>
      ) : null}
      {gains.length ? (
        <View>
          <SectionLabel first text={discover.inside} />
          <WhatYouGet gains={gains} />
        </View>
      ) : null}
      {others.length ? (
        <View>
          <SectionLabel first text={discover.comingUp} />
          {eventRows(others)}
        </View>
      ) : null}
      {page.rules ? (
        <View>
          <SectionLabel first text={discover.rules} />
          <Card>
            <RuleList rules={page.rules} />
          </Card>
        </View>
      ) : null}
      {isOnMarkets && isRegistered ? <Note kitIcon="shield" text={discover.sebi} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ sections: { gap: 24, paddingTop: 4 } });
