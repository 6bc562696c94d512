import { keepPreviousData, useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useEffect } from 'react';
import { View } from 'react-native';

import type { HoroscopePayload, HoroscopePeriod } from '@/contract/nichePosts';
import { useStrings } from '@/core/locale/useStrings';
import { horoscopeQuery } from '@/core/queries/nichePosts';
import { Button } from '@/kit/buttons/Button';
import { CardLabel } from '@/kit/cards/CardLabel';
import { CardActions, CardBody, CardLegal, CardTitle, FactRows, PostBody } from '@/kit/cards/nicheCard';
import { useNichePost } from '@/kit/cards/nichePost';
import { InCardContext } from '@/kit/contexts';
import { Text } from '@/kit/text/Text';

import { whenOf } from '@/features/cards/niche/horoscopeDates';
import { SignRow } from './SignRow';
import { useRememberedSign } from '@/features/cards/niche/useRememberedSign';

interface HoroscopeCardProps {
  communityId: string;
  date?: string;
  period?: HoroscopePeriod;
  /** What its post says. The signs that it leaves out have the day's reading. */
  post?: HoroscopePayload;
  /** When its post came out: a reading that was read before cannot know of it. */
  postedAt?: string | null;
}

const fitsLabel = (text: string) => text.length >= 1 && text.length <= 30 && !/[\r\n]/.test(text);

/** A horoscope post as the reader's own sign has it. */
export function HoroscopeCard({ communityId, date, period = 'day', post, postedAt }: HoroscopeCardProps) {
  const router = useRouter();
  const { lightKinds, alertPosts } = useStrings();
  const words = lightKinds.horoscope;
  const own = useNichePost()?.body?.trim() ?? '';
  const { sign, setSign, ready } = useRememberedSign(communityId);
  const {
    data: reading,
    dataUpdatedAt,
    refetch,
  } = useQuery({
    ...horoscopeQuery(communityId, sign, date, period),
    enabled: ready,
    placeholderData: keepPreviousData,
  });
  const isOlder = ready && dataUpdatedAt > 0 && dataUpdatedAt < Date.parse(postedAt ?? '');
  useEffect(() => {
    if (isOlder) void refetch({ cancelRefetch: false });
  }, [isOlder, refetch]);

  if (!ready || !reading) return null;
  if (!reading.sign)
    return (
      <View style={{ gap: 10 }}>
        <Text>{words.pickPrompt}</Text>
        <InCardContext value>
          <SignRow value={sign} onPick={setSign} />
        </InCardContext>
      </View>
    );

  const ownText = post?.variants[reading.sign];
  const { colour, number, bestTime } = (ownText ? post?.details?.[reading.sign] : reading.details) ?? {};
  const facts = [
    { label: alertPosts.anatomy.colour, value: colour ?? '' },
    { label: alertPosts.anatomy.number, value: String(number ?? '') },
    { label: alertPosts.anatomy.bestTime, value: bestTime ?? '' },
  ];
  const openPage = () =>
    router.push({
      pathname: '/(app)/community/[id]/horoscope',
      params: { id: communityId, ...(period !== 'day' && { period }) },
    });
  return (
    <View style={{ gap: 10 }}>
      <CardLabel icon="sun" text={fitsLabel(own) ? own : words.title} extra={whenOf(reading)} />
      <CardTitle text={words.signs[reading.sign]} />
      <CardBody text={ownText || reading.text || words.nothingToday} />
      {fitsLabel(own) ? null : <PostBody />}
      <FactRows rows={facts.filter(({ value }) => value)} />
      <CardActions>
        <Button variant="mini" miniTone="p" full={false} title={words.seeAll} onPress={openPage} />
      </CardActions>
      <CardLegal text={words.guidance} />
    </View>
  );
}
