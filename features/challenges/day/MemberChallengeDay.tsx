/*
 * Puts together the page of a running challenge as a member or a visitor sees it, and owns the
 * state of its check-in sheet. The sheet's open state and the photo live here because several
 * places need them: the button in the bar, the top shown in AI communities, and the sheet itself.
 * While the sheet is open the parent is told to hold the day, so that the challenge doesn't change
 * under a half-written check-in. The community's niche picks between two layouts of the upper
 * part.
 */
import { useRouter } from 'expo-router';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Challenge } from '@/contract/challenge';
import { useCurrent } from '@/core/communities/useCurrent';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { StepLine } from '@/kit/rows/StepLine';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { ProgramActionScreen } from '@/shell/ProgramActionScreen';
import { toHref } from '@/shell/toHref';

import { AiChallengeTop, AiChrome } from './AiChallengeTop';
import { Board, CertificateButton, Cover, Posts, Rules, Today } from './challengeBlocks';
import { ChallengeStrip } from './ChallengeStrip';
import { CheckinSheet, useCheckinPhoto } from './CheckinSheet';
import { daySteps } from './daySteps';
import { OtherChallenges } from './OtherChallenges';
import { SentEarlier } from './SentEarlier';

/**
 * Shared with the creator's view, which takes the same two props.
 */
export interface ViewProps {
  challenge: Challenge;
  top: ReactNode;
}

interface MemberChallengeDayProps extends ViewProps {
  openCheckin: boolean;
  /** Keeps the page at this day; null lets it go on. */
  hold: (challenge: Challenge | null) => void;
}

/** One day of a running challenge. */
export function MemberChallengeDay({ challenge, top, openCheckin, hold }: MemberChallengeDayProps) {
  const { c } = useTheme();
  const words = useStrings().growth.challenge;
  const router = useRouter();
  // The prop only sets the first state; a later change of openCheckin doesn't open or close the
  // sheet.
  const [isOpen, setOpen] = useState(openCheckin);
  // An effect event reads the newest challenge and hold without making the effect depend on them.
  // If they were dependencies, each new challenge object would run the effect again and replace
  // the day being held.
  const holdDay = useEffectEvent((isBegun: boolean) => hold(isBegun ? challenge : null));
  // Also runs after the first render, so a page that starts with a closed sheet calls hold with
  // null at once.
  useEffect(() => holdDay(isOpen), [isOpen]);
  // Called even while the sheet is closed, so that the screenshot button can start picking before
  // the sheet shows.
  const photo = useCheckinPhoto();
  // Looks the community up by the challenge's own id. If it isn't in the list, the result is
  // undefined and the ordinary layout is used.
  const isAi = useCurrent().all.find((one) => one.id === challenge.communityId)?.niche === 'ai_tools';
  // Picking isn't waited for: the sheet opens straight away and shows the photo once there is one.
  const postScreenshot = () => {
    photo.pick();
    setOpen(true);
  };
  const { communityId, me, today, todayTemplate, participants } = challenge;
  // Whether the reader has joined is tested first, so a visitor sees how many take part and never
  // a streak. A member who is done gets the check mark; otherwise a streak of 4 is told as such,
  // and a streak of 0 gives way to the text for today. Only the ordinary card shows this line.
  const [icon, line, color]: [KitIconName, string, string] = !me.joined
    ? ['users', words.takingPart(participants), c.ink]
    : me.doneToday
      ? ['check', words.done, c.mint.ink]
      : ['zap', me.streak > 0 ? words.streak(me.streak) : words.byToday, c.ink];
  // In both layouts a reader who hasn't joined has no days to show, so the strip gets run and
  // fills the days gone by. The sheet stands beside the screen, not inside its scrolled content.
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
            <View style={styles.head}>
              <Text style={[typeStyle('meta'), { color: c.meta }]}>
                {todayTemplate ? words.todaysTask : words.yourRun}
              </Text>
              <Text style={[typeStyle('meta'), { color: c.meta }]}>{words.dayN(today)}</Text>
            </View>
            <Text role="heading" style={[typeStyle('title'), { color: c.ink }]}>
              {todayTemplate?.title ?? challenge.title}
            </Text>
            {todayTemplate?.body ? (
              <Text style={[typeStyle('body'), { color: c.ink2 }]}>{todayTemplate.body}</Text>
            ) : null}
            <ChallengeStrip challenge={challenge} run={!me.joined} />
            <View style={styles.line}>
              <KitIcon name={icon} size="s" color={color} />
              <Text style={[typeStyle('row'), { color }]}>{line}</Text>
            </View>
          </Card>
        )}
        <Card>
          <StepLine flushEnd steps={daySteps(challenge, words)} />
        </Card>
        <CertificateButton challenge={challenge} />
        <Today challenge={challenge} />
        <SentEarlier challenge={challenge} />
        <Board challenge={challenge} />
        {isAi ? null : <Posts challenge={challenge} />}
        <Rules challenge={challenge} />
        <OtherChallenges challenge={challenge} />
      </ProgramActionScreen>
      <CheckinSheet challenge={challenge} photo={photo} open={isOpen} onClose={() => setOpen(false)} />
    </>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
