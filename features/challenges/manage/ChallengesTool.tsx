/*
 * Lists a community's challenges for its team, with cards for those still in play and a shorter
 * list for those that are over. One query feeds both parts, and phaseOf together with nextRun
 * decides where a challenge belongs. Opening a card or row leads to its own page. Creating and
 * ending are offered only where useMay grants 'creator'; ending goes through a confirmation, then
 * a mutation, and then the list is read again.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { Challenge } from '@/contract/challenge';
import { shortDateInIndia } from '@/core/format/inIndia';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { challengesKey, challengesQuery } from '@/core/queries/challenges';
import { useMutation } from '@/core/writes/useMutation';
import { isShareable } from '@/features/share/isShareable';
import { RowShare } from '@/features/share/RowShare';
import { useShareItem } from '@/features/share/useShareItem';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { ProgressBar } from '@/kit/figures/ProgressBar';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Tag } from '@/kit/marks/Tag';
import { FirstRows } from '@/kit/list/FirstRows';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { toHref } from '@/shell/toHref';

import { changeChallenge } from '../challengeCalls';
import { lastDay, nextRun, phaseOf } from '../challengeRules';
import { confirmEnd } from '../confirmEnd';
import { progressLine } from '../progressLine';

/** The challenges that a creator runs, ran or plans. */
export function ChallengesTool({ communityId }: { communityId: string }) {
  const router = useRouter();
  const client = useQueryClient();
  const strings = useStrings();
  const {
    challenges: words,
    growth: { challenge: challengeWords },
  } = strings;
  const query = useQuery(challengesQuery(communityId));
  // Others of the team see how they go.
  const runsThem = useMay(communityId)('creator');
  // Without data the list counts as empty, so loading and a failed read also land in the ListState
  // branch, which is handed the query to tell these cases from a community that has no challenges.
  // The add button in the footer needs at least one challenge; before that, the empty state offers
  // it.
  const all = query.data ?? [];
  // A repeating challenge whose run has ended is not over as long as nextRun gives another one. It
  // stays among the cards and does not drop into the ended list.
  const isOver = (each: Challenge) => phaseOf(each) === 'ended' && !nextRun(each);
  const current = all.filter((each) => !isOver(each));
  // The latest to finish comes first. The sort works on a copy, so the array in the query cache
  // keeps its order.
  const ended = all.filter(isOver).toSorted((a, b) => lastDay(b) - lastDay(a));
  // The base for both the page of one challenge and the form for a new one.
  const page = `/community/${communityId}/growth/challenges`;
  const open = ({ id }: Challenge) => router.push(toHref(`${page}/${id}`));
  const end = useMutation({
    // Ending is an ordinary change of the status field; no other field is sent.
    mutationFn: ({ id }: Challenge) => changeChallenge({ communityId, challengeId: id }, { status: 'ended' }),
    // The key covers the community's challenges, so after the new read the ended one is sorted
    // into its proper part by isOver.
    onSuccess: () => client.invalidateQueries({ queryKey: challengesKey(communityId) }),
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  // The mutation is handed over as a callback and runs only when confirmEnd calls it; nothing is
  // sent from here directly.
  const askToEnd = (challenge: Challenge) => confirmEnd(challenge, strings, () => end.mutate(challenge));
  return (
    <ManagePage
      communityId={communityId}
      title={words.title}
      purpose={words.purpose}
      footer={
        runsThem && all.length > 0 ? (
          <ActionBar>
            <Button title={words.add} onPress={() => router.push(toHref(`${page}/new`))} />
          </ActionBar>
        ) : undefined
      }
    >
      <Stack>
        {all.length === 0 ? (
          <ListState
            query={query}
            empty={
              <EmptyState
                kitIcon="zap"
                title={words.none}
                body={words.noneBody}
                action={runsThem ? words.add : null}
                onAction={() => router.push(toHref(`${page}/new`))}
              />
            }
          />
        ) : null}
        {current.map((challenge) => (
          <ChallengeManageCard
            key={challenge.id}
            challenge={challenge}
            onOpen={() => open(challenge)}
            onEnd={runsThem ? () => askToEnd(challenge) : undefined}
          />
        ))}
        {ended.length > 0 ? <SectionLabel text={challengeWords.status.ended} /> : null}
        {ended.length > 0 ? (
          <FirstRows rows={ended}>
            {(rows) => (
              <Card kind="list" divided>
                {rows.map((challenge) => (
                  <ChallengeListRow key={challenge.id} challenge={challenge} onOpen={() => open(challenge)} />
                ))}
              </Card>
            )}
          </FirstRows>
        ) : null}
      </Stack>
    </ManagePage>
  );
}

interface ChallengeManageCardProps {
  challenge: Challenge;
  onOpen: () => void;
  /**
   * Left out for people who may only look on; the card then shows no button for ending.
   */
  onEnd?: () => void;
}

/**
 * One challenge that is a draft, running or still to come. The phase picks the line of facts and
 * the tag, and only a running one gets the progress bar and the buttons for check-ins and ending.
 */
function ChallengeManageCard({ challenge, onOpen, onEnd }: ChallengeManageCardProps) {
  const words = useStrings().challenges;
  // May be empty, and then the card has no share button. Even with it, isShareable has the last
  // word, judged by the stored status and not by the phase shown here.
  const share = useShareItem(challenge.communityId);
  const { id, title, today, days, participants, signedUp, startsAt, checkedInToday, groupName } = challenge;
  // Between two runs of one that repeats, the next is still to come.
  const again = nextRun(challenge);
  // A next run outranks the phase of the run behind it, so a challenge between runs is drawn as
  // upcoming, and its line below takes the date from again instead of startsAt. Since the parent
  // keeps out those that are over, whatever is neither draft nor running can be shown as coming
  // soon.
  const phase = again ? 'upcoming' : phaseOf(challenge);
  // Nobody takes part before the first day: until then those count who have signed up.
  const meta =
    phase === 'draft'
      ? words.draftMeta(shortDateInIndia(startsAt), days)
      : phase === 'running'
        ? words.runningMeta(today, days, participants, groupName)
        : words.soonMeta(shortDateInIndia(again ?? startsAt), signedUp, groupName);
  // The bar shows the share of days reached, counting today: day 7 of 21 gives 7 / 21, a third. It
  // is read aloud with the same line that stands under the title.
  return (
    <Card style={{ gap: 12 }}>
      <Row
        wrap
        style={{ paddingHorizontal: 0, paddingVertical: 0 }}
        title={title}
        meta={meta}
        right={
          <View style={styles.right}>
            <View>
              {phase === 'draft' ? (
                <Tag tone="line" label={words.draft} />
              ) : phase === 'running' ? (
                <Tag tone="mint" label={words.running} />
              ) : (
                <Tag tone="gold" label={words.soon} />
              )}
            </View>
            {share && isShareable('challenge', challenge.status) ? (
              <RowShare label={title} onPress={() => void share({ slug: 'challenge', id, title })} />
            ) : null}
          </View>
        }
        onPress={onOpen}
      />
      {phase === 'running' ? <ProgressBar value={today / days} accessibilityLabel={meta} /> : null}
      {phase === 'running' ? (
        <ButtonRow>
          <Button variant="mini" title={words.checkinsN(checkedInToday)} onPress={onOpen} />
          {onEnd ? <Button variant="mini" title={words.end} onPress={onEnd} /> : null}
        </ButtonRow>
      ) : null}
    </Card>
  );
}

/**
 * A challenge that is over, in one row. It always bears the ended tag, because the parent passes
 * only such challenges.
 */
function ChallengeListRow({ challenge, onOpen }: { challenge: Challenge; onOpen: () => void }) {
  const { c } = useTheme();
  const words = useStrings().growth.challenge;
  const { title, me } = challenge;
  // Stands alone when there is no streak. With a streak above 0 it shares the space with the icon
  // and the streak text.
  const line = progressLine(challenge, words);
  // Gives the progress line and the streak one look when they are drawn as separate texts.
  const quiet = [typeStyle('rowSub'), { color: c.meta }];
  return (
    <Row
      chevron
      wrap
      title={title}
      meta={
        me.streak > 0 ? (
          <>
            <Text style={quiet}>{line}</Text>
            <View style={styles.streak}>
              <KitIcon name="zap" size={14} color={c.primary} />
              <Text style={quiet}>{words.streak(me.streak)}</Text>
            </View>
          </>
        ) : (
          line
        )
      }
      right={
        <View>
          <Tag tone="soft" label={words.status.ended} />
        </View>
      }
      onPress={onOpen}
    />
  );
}

const styles = StyleSheet.create({
  right: { flexDirection: 'row', alignItems: 'center' },
  streak: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
