import { useQuery } from '@tanstack/react-query';
import { Redirect } from 'expo-router';

import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { mediaKitQuery } from '@/core/queries/me';
import { Card } from '@/kit/cards/Card';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';

import { CardWords, HubCard } from '../cards/HubCard';
import { RichTile } from '../cards/RichTile';
import { SectionHead } from '../cards/SectionHead';
import { OfMyCommunity, type PlaceCommunity } from './OfMyCommunity';
import { PlaceFrame } from './PlaceFrame';

/** What the creator shows to brands. */
function WorkWithMePlace({ communityName, onBack }: PlaceCommunity) {
  const { home, hubUi } = useStrings();
  const words = hubUi.work;
  const read = useQuery(mediaKitQuery());
  const { pitchLine, fromPaise, replyTimeLabel, formats = [], brands = [] } = read.data ?? {};
  const terms = [fromPaise && words.from(rupees(fromPaise)), replyTimeLabel].filter(Boolean).join(' · ');
  const isEmpty = !pitchLine && !terms && formats.length + brands.length === 0;
  return (
    <PlaceFrame title={home.workTab} communityName={communityName} onBack={onBack}>
      {isEmpty ? (
        <ListState
          query={read}
          empty={<EmptyState icon="briefcase" title={words.emptyTitle} body={words.emptyBody} />}
        />
      ) : null}
      {pitchLine || terms ? (
        <HubCard>
          <RichTile kind="work" size={48} />
          <CardWords title={pitchLine ?? words.tag} line={terms} />
        </HubCard>
      ) : null}
      {formats.length > 0 ? <SectionHead title={words.formats} /> : null}
      {formats.map((format) => (
        <HubCard key={format.title}>
          <CardWords title={format.title} line={format.terms} />
          {format.fromPaise > 0 ? <Text variant="h">{words.from(rupees(format.fromPaise))}</Text> : null}
        </HubCard>
      ))}
      {brands.length > 0 ? (
        <>
          <SectionHead title={words.brands} />
          <Card>
            <Text>{brands.map(({ name }) => name).join(' · ')}</Text>
          </Card>
        </>
      ) : null}
    </PlaceFrame>
  );
}

/** For a member, work means what the creator makes to order. */
export const HubWorkScreen = () => (
  <OfMyCommunity>
    {(community) =>
      community.creator ? (
        <WorkWithMePlace {...community} />
      ) : (
        <Redirect
          href={{ pathname: '/(app)/community/[id]/made-to-order', params: { id: community.communityId } }}
        />
      )
    }
  </OfMyCommunity>
);
