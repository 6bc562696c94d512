/*
 * Shows a community's horoscope for one sign and period, and lets the member look at other signs
 * without losing their own. `sign` is the remembered choice and `other` is a passing look that
 * wins over it while set. Two queries follow from this: one for the member's own sign, which
 * settles `mine`, and one for the sign on view, which fills the card. Both wait until the
 * remembered sign has been loaded. The first pick of a member without a sign is remembered at
 * once; later picks set `other`, and `adopt` turns such a look into the new own sign.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import type { HoroscopeDetails, HoroscopePeriod, Sign } from '@/contract/nichePosts';
import { useMay } from '@/core/communities/useMay';
import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { oneOf } from '@/core/posts/payloadFields';
import { horoscopeQuery } from '@/core/queries/nichePosts';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Note } from '@/kit/cards/Note';
import { Segmented } from '@/kit/choices/Segmented';
import { showToast } from '@/kit/dialogs/showToast';
import { Tag } from '@/kit/marks/Tag';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';
import { Skeleton } from '@/kit/states/Skeleton';
import { gap, radius } from '@/kit/theme/sizes';
import { SubPage } from '@/shell/SubPage';
import { toHref } from '@/shell/toHref';

import { whenOf } from '@/features/cards/niche/horoscopeDates';
import { AREAS } from './areas';
import { SignCard } from './SignCard';
import { SignRow } from './SignRow';
import { useRememberedSign } from '@/features/cards/niche/useRememberedSign';

/**
 * Gives the order of the period buttons and also the values that `firstPeriod` may have.
 */
const PERIODS: readonly HoroscopePeriod[] = ['day', 'week', 'month'];

/** The reading of my sign, and of any other. Looking at another sign does not make it mine. */
export function HoroscopePage({ communityId, firstPeriod }: { communityId: string; firstPeriod?: string }) {
  const { lightKinds, horoscopePage: words, horoscopeForm } = useStrings();
  const router = useRouter();
  const mayPost = useMay(communityId)('posts.manage');
  const { title, signs, pickPrompt, guidance } = lightKinds.horoscope;
  const community = useMine(communityId);
  // `firstPeriod` is any string, so one that is not in the list, or none at all, opens the page on
  // the day. It counts for the first render; after that the buttons decide.
  const [period, setPeriod] = useState(oneOf(PERIODS, firstPeriod) ?? 'day');
  const [other, setOther] = useState<Sign | null>(null);
  const { sign, setSign, ready } = useRememberedSign(communityId);
  // With no remembered sign this still asks, since the answer may name the member's sign itself.
  // While `other` is null, both queries are built from the same arguments.
  const ownRead = useQuery({ ...horoscopeQuery(communityId, sign, null, period), enabled: ready });
  const read = useQuery({ ...horoscopeQuery(communityId, other ?? sign, null, period), enabled: ready });
  // The remembered sign comes first, then the one named in the answer. If both are missing, the
  // page shows the prompt to pick, and the next pick goes to `setSign` instead of `setOther`.
  const mine = sign ?? ownRead.data?.sign ?? null;
  // A disabled query can still hand out cached data, so the reading is held back until the
  // remembered sign is known. Otherwise a reading for no sign could flash up first.
  const reading = ready ? read.data : undefined;

  // Clearing `other` keeps the same sign on view, because `sign` now holds it. With leo as mine
  // and virgo on view, virgo becomes mine, the card stays on virgo and the button disappears.
  const adopt = (picked: Sign) => {
    setSign(picked);
    setOther(null);
    showToast(words.nowMine(signs[picked]), { icon: 'check' });
  };
  return (
    <SubPage title={title} subtitle={community?.name} fallback={toHref(`/community/${communityId}`)}>
      <View style={{ gap: gap.block }}>
        {mayPost ? (
          <Button
            variant="secondary"
            kitIcon="plus"
            title={horoscopeForm.title}
            onPress={() => router.push(toHref(`/community/${communityId}/growth/compose/horoscope`))}
          />
        ) : null}
        <Segmented
          kind="value"
          label={words.period}
          options={PERIODS.map((key) => ({ key, label: words.periods[key] }))}
          value={period}
          onChange={setPeriod}
        />
        <SectionLabel
          parentGap={gap.block}
          text={mine ? words.allSigns : pickPrompt}
          meta={reading && whenOf(reading)}
        />
        <SignRow value={other ?? mine} onPick={mine ? setOther : setSign} />
        {reading?.sign ? (
          <>
            <SignCard sign={reading.sign} text={reading.text} details={reading.details} />
            <Areas details={reading.details ?? {}} />
          </>
        ) : (
          <ListState
            query={read}
            skeleton={<Skeleton style={{ height: 148, borderRadius: radius.hero }} />}
          />
        )}
        {other && other !== mine ? (
          <Button variant="secondary" title={words.makeMine(signs[other])} onPress={() => adopt(other)} />
        ) : null}
        <Note tone="meta" kitIcon="info" text={guidance} />
      </View>
    </SubPage>
  );
}

/**
 * Lists the areas that have a rating or a note, and draws no card when there are none.
 */
function Areas({ details }: { details: HoroscopeDetails }) {
  const { areas, levels } = useStrings().horoscopePage;
  const told = AREAS.filter((area) => details[area] || details.notes?.[area]);
  if (!told.length) return null;
  return (
    <Card kind="list">
      {told.map((area) => {
        // A missing rating becomes 0, and `levels[-1]` is undefined, so an area with a note alone
        // gets a row without a tag. A rating of 4 reads `levels[3]` and is mint, 3 is soft, and 2
        // is gold.
        const rating = details[area] ?? 0;
        const level = levels[rating - 1];
        const tag = level ? (
          <Tag label={level} tone={rating > 3 ? 'mint' : rating < 3 ? 'gold' : 'soft'} />
        ) : null;
        return <Row key={area} wrap title={areas[area]} meta={details.notes?.[area]} right={tag} />;
      })}
    </Card>
  );
}
