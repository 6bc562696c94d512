/*
 * Shows what referrals have brought a community and, to its creator alone, the controls for what
 * they pay. The figures are summed over every programme in one list, the community's own and those
 * of single groups. The creator also gets a switch for the community's programme, a row leading to
 * its terms and a row for each live group. The switch saves through useSaveProgram, which writes
 * to the same cached list this component is fed from, so a change shows at once and is undone
 * there if the save fails.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import type { ReferralProgram } from '@/contract/referrals';
import { useErrorText } from '@/core/api/useErrorText';
import { liveGroups } from '@/core/communities/liveGroups';
import { useMay } from '@/core/communities/useMay';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { referralProgramsQuery } from '@/core/queries/referrals';
import { useOpened } from '@/core/writes/useOpened';
import { Card } from '@/kit/cards/Card';
import { StatTiles } from '@/kit/cards/StatTiles';
import { showToast } from '@/kit/dialogs/showToast';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { ListRow } from '@/kit/rows/ListRow';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { useNow } from '@/kit/useNow';
import { toHref } from '@/shell/toHref';
import { grouped } from '@/strings/grouped';

import { isRunning, mergedTerms } from './referralPrograms';
import { useSaveProgram } from './useSaveProgram';

/**
 * Sums one figure over all programmes before formatting it: programmes with 2 and 3 referrals give
 * 5. An empty list gives 0, because reduce starts from 0.
 */
const total = (programs: readonly ReferralProgram[], name: keyof ReferralProgram['stats']) =>
  grouped(programs.reduce((sum, { stats }) => sum + stats[name], 0));

/** What members get for bringing others: in the whole community, and in groups with terms of their own. */
export function Programs({ communityId }: { communityId: string }) {
  const { c } = useTheme();
  const router = useRouter();
  const explain = useErrorText();
  const words = useStrings().referrals;
  const read = useOpened(referralProgramsQuery(communityId));
  const isCreator = useMay(communityId)('creator');
  const groups = liveGroups(useQuery(groupsQuery(communityId)).data, true);
  const save = useSaveProgram(communityId);
  const now = useNow();
  // The hooks all stand above this return, so they run in the same order whether or not the list
  // has come. The list state covers every case without data.
  if (!read.data) return <ListState query={read} skeleton={<SkeletonList count={3} />} />;
  const programs = read.data;
  // The programme without a groupId is the community's. It is undefined until one has been set up.
  const wide = programs.find((program) => !program.groupId);
  // A full set of terms even when no community programme exists: mergedTerms then falls back on
  // its defaults, such as 10 credits for the join reward and 5 for the referee. The switch below
  // needs this, since a save sends whole terms.
  const terms = mergedTerms(programs, { groupId: null });
  // A community without a programme counts as off. This cannot be read from terms, whose defaults
  // have enabled set to true.
  const isOn = wide?.enabled ?? false;
  const termsPage = `/community/${communityId}/referrals/program`;
  // Looks at enabled alone, not at the end date. The community's row therefore adds the end
  // itself, and the group rows ask isRunning first.
  const summary = (program: ReferralProgram) =>
    program.enabled ? words.summary(program.joinRewardCredits, program.refereeCredits) : words.off;
  // Null when there is no programme or no end; filter(Boolean) then drops it, so no stray
  // separator is left in the subtitle.
  const until = wide?.endsAt ? words.until(shortDate(wide.endsAt)) : null;
  const results = (
    <>
      <SectionLabel first text={words.program} />
      <View style={styles.stats}>
        <StatTiles
          centred
          stats={[
            { label: words.referred, value: total(programs, 'referrals') },
            { label: words.pending, value: total(programs, 'pending') },
          ]}
        />
        <StatTiles
          centred
          stats={[
            { label: words.qualified, value: total(programs, 'qualified') },
            { label: words.granted, value: total(programs, 'creditsGranted') },
          ]}
        />
      </View>
    </>
  );
  // Rewards are paid from the creator's earnings, so nobody else sets them.
  if (!isCreator) return results;
  // Both halves of the switch's edit come from the same terms and differ in enabled only, so
  // turning the programme off leaves its credits, cap and end as they were. The off wording is
  // kept for a programme that exists and is switched off; where there is none yet, the switch
  // explains the reward instead.
  return (
    <>
      {results}
      <Card kind="list" divided style={styles.card}>
        <SwitchRow
          title={words.reward}
          meta={isOn || !wide ? words.rewardOn : words.off}
          on={isOn}
          onChange={(enabled) =>
            save.mutate(
              { opened: terms, typed: { ...terms, enabled } },
              { onError: (error) => showToast(explain(error), { tone: 'failed' }) },
            )
          }
        />
        <ListRow
          last
          avatarName={null}
          title={words.terms}
          subtitle={wide ? [summary(wide), until].filter(Boolean).join(' · ') : words.notSet}
          onPress={() => router.push(toHref(termsPage))}
        />
      </Card>
      {groups.length > 0 ? (
        <>
          <SectionLabel text={words.groups} sub={words.groupsSub} />
          <Card kind="list">
            {groups.map(({ id, name }, at) => {
              // A group without a programme, or with one that is switched off or past its end, is
              // shown as following the community. Its own credits appear only while isRunning
              // holds for now.
              const own = programs.find((program) => program.groupId === id);
              return (
                <ListRow
                  key={id}
                  last={at === groups.length - 1}
                  avatarName={null}
                  title={name}
                  subtitle={own && isRunning(own, now) ? summary(own) : words.asCommunity}
                  onPress={() => router.push(toHref(`${termsPage}?groupId=${id}`))}
                />
              );
            })}
          </Card>
        </>
      ) : null}
      <Text style={[typeStyle('meta'), styles.caption, { color: c.meta }]}>{words.caption}</Text>
    </>
  );
}

const styles = StyleSheet.create({
  stats: { gap: 8 },
  card: { marginTop: 10 },
  caption: { textAlign: 'center', marginTop: 20, marginHorizontal: 20 },
});
