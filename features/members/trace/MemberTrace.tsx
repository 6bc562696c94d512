/*
 * Looks up the member behind a typed watermark code and lets the viewer warn, remove or ban them
 * with a reason. The outer component owns the code and the lookup; the inner card owns the reason
 * and the act on the member found. The lookup is a mutation, so its result stays with this screen
 * and is not refreshed when the member lists are. The card therefore remembers for itself what has
 * been done.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CommunityMember, MemberAction } from '@/contract/members';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { useErrorText } from '@/core/api/useErrorText';
import { mayIn } from '@/core/communities/mayIn';
import { useMine } from '@/core/communities/useMine';
import { shortDate } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { confirmAction } from '@/core/overlays/confirmAction';
import { membersKey } from '@/core/queries/members';
import { useMutation } from '@/core/writes/useMutation';
import { changeMember } from '@/features/moderation/acts/changeMember';
import { warnMember } from '@/features/moderation/acts/warnMember';
import { nameOf } from '@/features/moderation/nameOf';
import { ManagePage } from '@/features/studio/ManagePage';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { ToolFormInput } from '@/kit/fields/ToolFormInput';
import { Stack } from '@/kit/page/Stack';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { Row } from '@/kit/rows/Row';
import { EmptyState } from '@/kit/states/EmptyState';
import { Text } from '@/kit/text/Text';
import { publicAssetUrl } from '@/media/publicAssetUrl';

type TraceAction = Extract<MemberAction['action'], 'warn' | 'remove' | 'ban'>;

/** Finds whose copy of a lesson went around, by the code in its watermark. */
export function MemberTrace({ communityId }: { communityId: string }) {
  const { trace: words } = useStrings().members;
  const explain = useErrorText();
  const [code, setCode] = useState('');
  // One line serves both a code of the wrong length and a failed lookup, so a later problem
  // replaces an earlier one.
  const [problem, setProblem] = useState<string | null>(null);
  const find = useMutation({
    // The answer has three states for the screen: undefined while there is none, null when the
    // code belongs to nobody, or a member. The empty state below tests for null strictly, so it
    // does not appear before a search.
    mutationFn: async (typed: string) =>
      (
        await answerOf(
          api.GET('/v1/communities/{communityId}/members/trace', {
            params: { path: { communityId }, query: { code: typed } },
          }),
        )
      ).member,
    onError: (error) => setProblem(explain(error)),
  });
  function look() {
    // Spaces are dropped before counting, so a code typed in two blocks of four still has 8
    // characters. The field takes 12 to leave room for such spaces.
    const typed = code.replace(/\s/g, '');
    // A code of the right length also clears the old message before the new request goes out.
    // Shorter or longer ones are stopped here and send nothing.
    setProblem(typed.length === 8 ? null : words.short);
    if (typed.length === 8) find.mutate(typed);
  }
  return (
    <ManagePage title={words.title} communityId={communityId} purpose={words.body}>
      <Stack>
        <Card style={styles.card}>
          <ToolFormInput
            aria-label={words.code}
            placeholder={words.codeHint}
            autoCapitalize="characters"
            autoCorrect={false}
            maxLength={12}
            value={code}
            onChangeText={setCode}
            onSubmitEditing={look}
          />
          {problem ? (
            <Text role="alert" variant="caption" tone="danger">
              {problem}
            </Text>
          ) : null}
          <Button title={words.find} loading={find.isPending} onPress={look} />
        </Card>
        {find.data ? <Found key={find.data.membershipId} {...{ communityId }} member={find.data} /> : null}
        {find.data === null ? (
          <EmptyState kitIcon="search" title={words.nobody} body={words.nobodyBody} />
        ) : null}
      </Stack>
    </ManagePage>
  );
}

/**
 * Shows the member that was traced, with a form for acting on them if the viewer may. The caller
 * keys it by membershipId, so a different member starts with an empty reason and no result left
 * from the one before.
 */
function Found({ communityId, member }: { communityId: string; member: CommunityMember }) {
  const client = useQueryClient();
  const {
    manageTab: { held },
    members,
    common,
  } = useStrings();
  const words = members.trace;
  const mine = useMine(communityId);
  const [reason, setReason] = useState('');
  const [isMissing, setMissing] = useState(false);
  // Once set, the result line replaces the form, so a card takes one successful act. The member
  // prop still has the old status then and could not tell.
  const [done, setDone] = useState<TraceAction | null>(null);
  const name = nameOf(member);
  const act = useMutation({
    async mutationFn(action: TraceAction) {
      // A warning goes through a call of its own, while removing and banning share one that takes
      // the action as an argument.
      if (action === 'warn') await warnMember(communityId, member.membershipId, reason.trim());
      else await changeMember(communityId, member.membershipId, action, { reason: reason.trim() });
      // Returned so that onSuccess can pass it straight to setDone.
      return action;
    },
    onSuccess: setDone,
    onError: (error) => showToast(error, { tone: 'failed' }),
    // Runs after a failure as well, so the member lists are read again whichever way it ended.
    // Nothing waits for that reading.
    onSettled: () => void client.invalidateQueries({ queryKey: membersKey(communityId) }),
  });
  function ask(action: TraceAction) {
    // Spaces alone count as no reason. The mark is set again at each press and not while typing,
    // so the warning stays until the next try.
    setMissing(!reason.trim());
    if (!reason.trim()) return;
    // A warning is sent at once; removing and banning first need a yes in the confirmation dialog.
    if (action === 'warn') return act.mutate(action);
    confirmAction({
      title: words.sure[action](name),
      message: action === 'ban' ? held.banMeta : held.removeMeta,
      confirmLabel: words[action],
      cancelLabel: common.cancel,
      onConfirm: () => act.mutate(action),
    });
  }

  // Somebody with any role other than 'member' can be acted on here just by a viewer for whom
  // mayIn grants 'creator'.
  const isTeam = member.role !== 'member' && !mayIn(mine, 'creator');
  // The owner and the viewer's own membership are ruled out whatever the viewer's rights. For them
  // the card shows the person without a form.
  const mayAct = member.role !== 'owner' && !isTeam && member.membershipId !== mine?.membershipId;
  // Muted members are still in the community and can be acted on. Those already removed or banned
  // get no form.
  const isHere = member.status === 'active' || member.status === 'muted';
  const result = { warn: held.warned, remove: held.removed, ban: held.banned };
  return (
    <Card style={styles.card}>
      <Row
        style={styles.who}
        leading={<PersonPhoto name={name} uri={publicAssetUrl(member.avatarKey)} />}
        title={name}
        meta={members.joined(shortDate(member.joinedAt))}
      />
      {done ? (
        <Text role="status" weight="semibold">
          {result[done](name)}
        </Text>
      ) : mayAct && isHere ? (
        <>
          <ToolFormInput
            aria-label={words.reason}
            placeholder={words.reason}
            value={reason}
            onChangeText={setReason}
            maxLength={500}
          />
          <Text role={isMissing ? 'alert' : undefined} variant="caption" tone={isMissing ? 'danger' : 'meta'}>
            {isMissing ? words.needReason : words.reasonHint}
          </Text>
          <View style={styles.buttons}>
            {(['warn', 'remove', 'ban'] as const).map((action) => (
              <View key={action} style={styles.third}>
                <Button
                  small
                  variant={action === 'ban' ? 'danger' : 'secondary'}
                  title={words[action]}
                  loading={act.isPending && act.variables === action}
                  onPress={() => ask(action)}
                />
              </View>
            ))}
          </View>
        </>
      ) : null}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  who: { paddingHorizontal: 0, paddingVertical: 0 },
  buttons: { flexDirection: 'row', gap: 8 },
  third: { flex: 1, minWidth: 0 },
});
