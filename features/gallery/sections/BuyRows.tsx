import { useState } from 'react';

import type { NicheKey } from '@/contract/niche';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { Card } from '@/kit/cards/Card';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import type { GallerySection } from '@/kit/gallery/GallerySection';
import { Sample } from '@/kit/gallery/Sample';
import { PressIn } from '@/kit/press/PressIn';
import { Text } from '@/kit/text/Text';

import { LowerBlocks } from '../../community/page/LowerBlocks';
import { createSectionSpy } from '../../community/page/sectionSpy';
import { ScrimRow, TestRow } from '../../hub/buy/rows/contestRows';
import { ApplyRow, RecipeRow } from '../../hub/buy/rows/wordRows';
import { PackTop } from '../../market/product/PackTop';

const nothing = () => undefined;

const NICHES: NicheKey[] = [
  'wellness',
  'travel',
  'careers',
  'gadgets_tech',
  'music_dance',
  'lifestyle_fashion',
  'spiritual_astrology',
  'sports',
  'languages',
  'coding_skills',
  'ai_tools',
  'arts_crafts',
  'beauty',
  'health_nutrition',
  'parenting_kids',
  'business',
];

/** What the demo world's running club offers, as other niches would show it. */
function InOtherNiches() {
  const [niche, setNiche] = useState<NicheKey>('wellness');
  const [spy] = useState(() => createSectionSpy(0));
  const club = useMyCommunities().all.find(({ handle }) => handle === 'riverside');
  if (!club) return <Text variant="m">Sign in as a member of Riverside Runners to see these.</Text>;
  return (
    <>
      <ChipRow wrap>
        {NICHES.map((each) => (
          <Chip key={each} label={each} selected={each === niche} onPress={() => setNiche(each)} />
        ))}
      </ChipRow>
      <LowerBlocks
        key={niche}
        spy={spy}
        community={{ ...club, niche }}
        role={club.role}
        creatorPhoto={null}
      />
    </>
  );
}

function Samples() {
  const [touches, setTouches] = useState(0);
  return (
    <>
      <Sample label="Rows that the club has no items for">
        <Card kind="list" divided>
          <ApplyRow
            title="Founders’ table"
            line="12 seats"
            tail=" · by application"
            applied={false}
            photo={null}
            creatorName="Kavya Rao"
            onPress={nothing}
          />
          <ScrimRow
            communityId="sample"
            tournament={{
              id: 'cup',
              title: 'Sunday scrims',
              game: 'Last Zone',
              format: 'squad',
              startsAt: '2099-03-15T13:30:00Z',
              registrationClosesAt: null,
              status: 'open',
              entryFeePaise: 0,
              spotsLeft: 5,
              maxSquads: 16,
              squadsRegistered: 11,
              mySquad: null,
            }}
          />
          <TestRow
            communityId="sample"
            test={{
              id: 'a2',
              title: 'German A2: listening',
              questionCount: 20,
              durationS: 900,
              state: 'open',
              attempted: false,
            }}
          />
          <RecipeRow title="Moong dal chilla" minutes={15} tag="High protein" onPress={nothing} />
        </Card>
      </Sample>
      <Sample label="A pack of prompts">
        <PackTop
          name="Emails that get answered"
          price="₹299"
          was="₹499"
          off={40}
          pack={{
            promptCount: 40,
            tools: ['Any chat assistant'],
            testedOn: '2026-03-31',
            sample: 'Rewrite this email in five lines. Keep the request in the first one.',
          }}
        />
      </Sample>
      <Sample label="A press that begins">
        <PressIn onPressIn={() => setTouches(touches + 1)}>
          <Card>
            <Text>Touched {touches} times</Text>
          </Card>
        </PressIn>
      </Sample>
      <Sample label="The places of each niche">
        <InOtherNiches />
      </Sample>
    </>
  );
}

export const section: GallerySection = { title: 'BuyRows', Samples };
