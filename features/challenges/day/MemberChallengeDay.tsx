import { useRouter } from 'expo-router';
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';

import type { Challenge } from '@/contract/challenge';
import { useCurrent } from '@/core/communities/useCurrent';
import { useStrings } from '@/core/locale/useStrings';
import { CheckinRow } from '@/features/chat/challenge/CheckinRow';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { StepLine } from '@/kit/rows/StepLine';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';

import { AiChallengeTop, AiChrome } from './AiChallengeTop';
import { Board, Cover, Posts, Rules } from './challengeBlocks';
import { ChallengeStrip } from './ChallengeStrip';
import { CheckinSheet, useCheckinPhoto } from './CheckinSheet';
import { daySteps } from './daySteps';

export interface ViewProps {
  challenge: Challenge;
  top: ReactNode;
}

/** One day of a running challenge. */
export function MemberChallengeDay({ challenge, top, openCheckin }: ViewProps & { openCheckin: boolean }) {
  const { c } = useTheme();
  const words = useStrings().growth.challenge;
  const router = useRouter();
  const [isOpen, setOpen] = useState(openCheckin);
  const photo = useCheckinPhoto();
  const isAi = useCurrent().all.find((one) => one.id === challenge.communityId)?.niche === 'ai_tools';
  const postScreenshot = () => {
    void photo.pick();
    setOpen(true);
  };
  const { communityId, id, me, today, todayTemplate, participants, todayCheckins } = challenge;
  const line = !me.joined
    ? words.takingPart(participants)
    : me.doneToday
      ? words.done
      : me.streak > 0
        ? words.streak(me.streak)
        : words.byToday;
  return (
    <>
      {isAi ? <AiChrome /> : null}
      <ProgramActionScreen
        top={top}
        bar={
          <Button
            variant={me.doneToday ? 'secondary' : 'primary'}
            title={me.doneToday ? words.addMore : words.checkin}
            onPress={() => setOpen(true)}
          />
        }
      >
        <Cover challenge={challenge} />
        {isAi ? (
          <AiChallengeTop
            challenge={challenge}
            bar={<ChallengeStrip challenge={challenge} run={!me.joined} />}
            onPostScreenshot={postScreenshot}
            posting={photo.busy}
            seePosts={words.seePosts}
            onSeePosts={() => router.push(toHref(`/community/${communityId}/groups/${challenge.groupId}`))}
          />
        ) : (
          <Card style={styles.card}>
            <Text style={[typeStyle('meta'), { color: c.meta }]}>{words.dayN(today)}</Text>
            <Text role="heading" style={[typeStyle('title'), { color: c.ink }]}>
              {todayTemplate?.title ?? challenge.title}
            </Text>
            {todayTemplate?.body ? (
              <Text style={[typeStyle('body'), { color: c.ink2 }]}>{todayTemplate.body}</Text>
            ) : null}
            <ChallengeStrip challenge={challenge} run={!me.joined} />
            <Text style={[typeStyle('row'), { color: me.doneToday ? c.mint.ink : c.ink }]}>{line}</Text>
          </Card>
        )}
        <Card>
          <StepLine flushEnd steps={daySteps(challenge, words)} />
        </Card>
        {todayCheckins.length > 0 ? (
          <SectionLabel text={words.todayHere} count={todayCheckins.length} />
        ) : null}
        {todayCheckins.length > 0 ? (
          <Card>
            {todayCheckins.map((checkin) => (
              <CheckinRow key={checkin.id} communityId={communityId} challengeId={id} checkin={checkin} />
            ))}
          </Card>
        ) : null}
        <Board challenge={challenge} />
        {isAi ? null : <Posts challenge={challenge} />}
        <Rules challenge={challenge} />
      </ProgramActionScreen>
      <CheckinSheet challenge={challenge} photo={photo} open={isOpen} onClose={() => setOpen(false)} />
    </>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
