import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { AtRiskMember } from '@/contract/members';
import { useOptimisticMutation } from '@/core/cache/useOptimisticMutation';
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
import type { RowItem } from '@/kit/design/RowItem';
import { showToast } from '@/kit/dialogs/showToast';
import { KitIcon } from '@/kit/icons/KitIcon';
import { ActionScreen } from '@/kit/page/ActionScreen';
import { EmptyState } from '@/kit/states/EmptyState';
import { ListState } from '@/kit/states/ListState';
import { useTheme } from '@/kit/theme/useTheme';
import { goBack } from '@/shell/goBack';

import { useMessageMember } from '../useMessageMember';
import {
  ManageMem04Card as NudgeCard,
  ManageMem04Header as QuietHeader,
  ManageMem04Purpose as WhoIsQuiet,
  ManageMem04Section1 as QuietNow,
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
      showToast(length > 0 ? words.sent(length) : words.nudged(shortDate(new Date().toISOString()))),
    onError: (error) => showToast(error, { tone: 'failed', sub: words.restChosen }),
  });

  const nudgedAt = (member: AtRiskMember) =>
    nudgedTime(member, threadOf(client, communityId, member.membershipId)?.lastMessage, [text, ...presets]);
  const picked = members.filter(({ membershipId }) => chosen.includes(membershipId));
  const wanted = (picked.length > 0 ? picked : members.filter((member) => nudgedAt(member) === null)).map(
    ({ membershipId }) => membershipId,
  );
  const again = wanted.filter((id) =>
    members.some((member) => member.membershipId === id && nudgedAt(member) !== null),
  );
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
      style={{ paddingTop: 10 }}
      top={<QuietHeader subPart={community?.name} onBack={() => goBack(router)} />}
      bar={bar}
    >
      <WhoIsQuiet purposePart={QUIET_DAYS} />
      {members.length > 0 ? (
        <>
          <NudgeCard mPart={QUIET_DAYS} message={text} onEditMessage={() => setEditing(true)} />
          <QuietNow
            quietNowTitle={words.quietNow(members.length)}
            quietNow={members.map(rowOf)}
            onOpen={({ key = '' }) => {
              if (run.isPending) return;
              if (chosen.includes(key)) unchoose(key);
              else setChosen([...chosen, key]);
            }}
            onAction={({ key = '' }) => {
              if (!messageMember.isPending)
                messageMember.mutate(key, { onError: (error) => showToast(error, { tone: 'failed' }) });
            }}
          />
        </>
      ) : (
        <ListState query={query} empty={<EmptyState kitIcon="users" title={words.none} />} />
      )}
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
  disc: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
});
