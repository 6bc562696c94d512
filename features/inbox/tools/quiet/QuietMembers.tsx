import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AtRiskMember } from '@/contract/members';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
import { momentNow } from '@/core/clock/platformTime';
import { useCommunity } from '@/core/communities/useCommunity';
import { dotted } from '@/core/format/dotted';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { inboxListKey } from '@/core/queries/keys';
import { atRiskQuery } from '@/core/queries/studio';
import { readDraft } from '@/features/posts/writing/textDrafts';
import { useTextDraft } from '@/features/posts/writing/useTextDraft';
import { Button } from '@/kit/buttons/Button';
import { CardCell } from '@/kit/cards/CardCell';
import type { RowItem } from '@/kit/design/RowItem';
import { showToast } from '@/kit/dialogs/showToast';
import { KitIcon } from '@/kit/icons/KitIcon';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { List } from '@/kit/list/List';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Hair } from '@/kit/rows/Hair';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { pageX } from '@/kit/theme/sizes';
import { useTheme } from '@/kit/theme/useTheme';
import { goBack } from '@/shell/goBack';

import { useMessageMember } from '../useMessageMember';
import {
  ManageMem04Card as NudgeCard,
  ManageMem04Header as QuietHeader,
  ManageMem04Purpose as WhoIsQuiet,
  ManageMem04Row as QuietRow,
} from './ManageMem04';
import { type Nudge, nudgedMeanwhile, nudgedTime, sendNudges, showNudged, threadOf } from './nudge';
import { NudgeTextSheet } from './NudgeTextSheet';

const QUIET_DAYS = '14';

/** Members who have gone quiet, and one message to those who are chosen, or to all who had none. */
export function QuietMembers({ communityId }: { communityId: string }) {
  const { automations, common } = useStrings();
  const words = automations.atRisk;
  const router = useRouter();
  const client = useQueryClient();
  const community = useCommunity(communityId).data;
  const paddingBottom = useSafeBottom() + 28;
  const query = useQuery({ ...atRiskQuery(communityId), refetchOnMount: 'always' });
  const members = query.data ?? [];
  const draftKey = `nudge.${communityId}`;
  const [ownText, setOwnText] = useState(() => readDraft(draftKey));
  useTextDraft(draftKey, ownText, setOwnText);
  const [editing, setEditing] = useState(false);
  const [chosen, setChosen] = useState<string[]>([]);
  const presets = words.presets.map(({ body }) => body);
  const text = ownText || presets[0]!;
  const unchoose = (id: string) => setChosen((ids) => ids.filter((each) => each !== id));

  const messageMember = useMessageMember(communityId);
  const keys = [atRiskQuery(communityId).queryKey, inboxListKey(communityId)];
  const run = useOptimisticMutation({
    // Who has the message leaves the choice: after a failure, the next press writes only to the rest.
    async mutationFn(nudge: Nudge) {
      const had = await nudgedMeanwhile(communityId, nudge);
      had.forEach(unchoose);
      const membershipIds = nudge.membershipIds.filter((id) => !had.includes(id));
      return sendNudges(client, communityId, { ...nudge, membershipIds }, (sent) =>
        unchoose(sent.membershipId),
      );
    },
    keys,
    apply: (cache, nudge) => showNudged(cache, communityId, nudge),
    invalidate: keys,
    onSuccess: ({ length }) =>
      showToast(length > 0 ? words.sent(length) : words.nudged(shortDate(momentNow()))),
    onError: (error) => showToast(error, { tone: 'failed', sub: words.restChosen }),
  });

  const nudgedAt = (member: AtRiskMember) =>
    nudgedTime(member, threadOf(client, communityId, member.membershipId)?.lastMessage, [text, ...presets]);
  const picked = members.filter(({ membershipId }) => chosen.includes(membershipId));
  const wanted = (picked.length > 0 ? picked : members.filter((member) => nudgedAt(member) === null)).map(
    ({ membershipId }) => membershipId,
  );
  const again = picked.filter((member) => nudgedAt(member) !== null).map(({ membershipId }) => membershipId);
  const send = () =>
    confirmAction({
      title: words.confirmTitle(wanted.length),
      message: text,
      confirmLabel: words.confirm,
      cancelLabel: common.cancel,
      destructive: false,
      onConfirm() {
        setChosen(wanted);
        run.mutate({ membershipIds: wanted, text, again });
      },
    });

  function rowOf(member: AtRiskMember): RowItem {
    const name = member.displayName || member.alias;
    const at = nudgedAt(member);
    const isChosen = chosen.includes(member.membershipId);
    return {
      key: member.membershipId,
      text: name,
      meta: dotted(words.quietFor(member.quietDays), at ? words.nudged(shortDate(at)) : member.plan),
      lead: { k: 'photo', name },
      leadNode: isChosen ? <ChosenDisc label={words.chosen} /> : undefined,
      action: { label: words.message },
    };
  }
  function choose({ key = '' }: RowItem) {
    if (run.isPending) return;
    if (chosen.includes(key)) unchoose(key);
    else setChosen([...chosen, key]);
  }
  function write({ key = '' }: RowItem) {
    if (!messageMember.isPending)
      messageMember.mutate(key, { onError: (error) => showToast(error, { tone: 'failed' }) });
  }
  const bar = (wanted.length > 0 || run.isPending) && (
    <Button
      title={picked.length > 0 ? words.nudgeChosen(picked.length) : words.nudgeAll(wanted.length)}
      // A saved list does not know who was nudged since.
      loading={run.isPending || (!query.isFetchedAfterMount && query.isFetching)}
      onPress={send}
    />
  );
  return (
    <ActionScreen
      scroll={false}
      padded={false}
      style={styles.body}
      top={<QuietHeader subPart={community?.name} onBack={() => goBack(router)} />}
      bar={bar}
    >
      <List
        rows={members}
        keyOf={({ membershipId }) => membershipId}
        rowStyle={styles.row}
        contentStyle={{ paddingTop: 10, paddingBottom }}
        head={
          <>
            <WhoIsQuiet purposePart={QUIET_DAYS} />
            {members.length > 0 ? (
              <>
                <NudgeCard mPart={QUIET_DAYS} message={text} onEditMessage={() => setEditing(true)} />
                <SectionLabel text={words.quietNow(members.length)} />
              </>
            ) : (
              <ListState query={query} empty={<EmptyState kitIcon="users" title={words.none} />} />
            )}
          </>
        }
        draw={(member) => (
          <CardCell first={member === members[0]} last={member === members.at(-1)}>
            {member === members[0] ? null : <Hair />}
            <QuietRow wrap it={rowOf(member)} onOpen={choose} onAction={write} />
          </CardCell>
        )}
      />
      {editing ? (
        <NudgeTextSheet
          text={text}
          onClose={(written) => {
            if (written !== text) setOwnText(written);
            setEditing(false);
          }}
        />
      ) : null}
    </ActionScreen>
  );
}

function ChosenDisc({ label }: { label: string }) {
  const { c } = useTheme();
  return (
    <View role="img" aria-label={label} style={[styles.disc, { backgroundColor: c.primarySolid }]}>
      <KitIcon name="check" size={20} color="#FFFFFF" />
    </View>
  );
}

const styles = StyleSheet.create({
  body: { paddingBottom: 0 },
  row: { paddingHorizontal: pageX },
  disc: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
});
