/*
 * Brings together a group's held posts, its muted and removed people, and its rules, each behind
 * its own permission. Muting from a held post and lifting from the list of the muted take one
 * path: `ask` stores the person, RestrictDialog asks for confirmation, and `restrict` sends the
 * change. Letting a removed person back does not pass through here; RestrictedList does that
 * itself.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { Restriction } from '@/contract/members';
import { dotted } from '@/core/format/dotted';
import { shortDateTime } from '@/core/format/shortDate';
import { useStrings } from '@/core/locale/useStrings';
import { membersKey, membersQuery } from '@/core/queries/members';
import { useMutation } from '@/core/writes/useMutation';
import { changeMember } from '@/features/moderation/acts/changeMember';
import { RestrictDialog } from '@/features/posts/restrict/RestrictDialog';
import { Card } from '@/kit/cards/Card';
import { showToast } from '@/kit/dialogs/showToast';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Sheet } from '@/kit/sheet/Sheet';
import { SubTop } from '@/kit/top/SubTop';

import { NavRow } from '../NavRow';
import { NoGroup } from '../NoGroup';
import { RulesSection } from '../rules/RulesSection';
import { type GroupToolProps, useGroupTool } from '../useGroupTool';
import { HeldPosts } from './HeldPosts';
import { RestrictedList } from './RestrictedList';

export function GroupModeration(place: GroupToolProps) {
  const { communityId, groupId } = place;
  const { community, modq: words, simpleB } = useStrings();
  const client = useQueryClient();
  const { groups, group, communityName, bar, may } = useGroupTool(place);
  // The person the dialog is about, or null when it is closed. `lifting` tells a mute that is to
  // end from one that is to begin.
  const [asked, setAsked] = useState<{ membershipId: string; name: string; lifting: boolean } | null>(null);
  // The kind of list open in the sheet; null keeps the sheet closed.
  const [list, setList] = useState<Restriction | null>(null);
  const restrict = useMutation({
    // Null hours mean lifting: 8 sends 'mute' with 8 hours, while null sends 'unmute' with 24
    // filled in. The fallback is reached only when unmuting.
    mutationFn: ({ membershipId, hours }: { membershipId: string; name: string; hours: number | null }) =>
      changeMember(communityId, membershipId, hours === null ? 'unmute' : 'mute', { hours: hours ?? 24 }),
    // The toast goes by the server's answer and not by the hours asked for: an end time is shown
    // with the name, and its absence is reported as lifted.
    onSuccess({ mutedUntil }, { name }) {
      // A colleague may have muted them for longer.
      const until = mutedUntil && community.groupPage.mutedUntil(shortDateTime(mutedUntil));
      showToast(until ? dotted(name, until) : words.lifted(name));
      // React Query matches keys by their beginning, so every cached list under the community's
      // members key becomes stale, not just the one in the sheet.
      void client.invalidateQueries({ queryKey: membersKey(communityId) });
    },
    onError: (error) => showToast(error, { tone: 'failed' }),
  });
  // Called in two steps: ask(false) goes to the held posts and ask(true) to the restricted list,
  // and each calls the result with a person. The sheet is closed here so that it does not stand
  // open together with the dialog.
  const ask = (lifting: boolean) => (membershipId: string, name: string) => {
    setList(null);
    setAsked({ membershipId, name, lifting });
  };
  // `mutes` governs two places, the section with the lists of people and the mute button on held
  // posts.
  const [reviews, mutes, rules] = [may('moderation.review'), may('members.manage'), may('moderation.rules')];
  const top = <SubTop title={words.title} {...bar} />;
  if (!group)
    return (
      <Screen bar={top}>
        <NoGroup groups={groups} />
      </Screen>
    );
  return (
    <Screen bar={top}>
      {reviews ? <HeldPosts {...place} onMute={mutes ? ask(false) : undefined} /> : null}
      {mutes ? (
        <>
          <SectionLabel text={simpleB.s13.people} />
          <Card kind="list" divided>
            {(['muted', 'removed'] as const).map((kind) => (
              <NavRow
                key={kind}
                title={words.lists[kind]}
                onPressIn={() => void client.prefetchInfiniteQuery(membersQuery(communityId, groupId, kind))}
                onPress={() => setList(kind)}
              />
            ))}
          </Card>
        </>
      ) : null}
      {rules ? <RulesSection {...place} /> : null}
      <Sheet open={list !== null} title={list ? words.lists[list] : undefined} onClose={() => setList(null)}>
        {list && <RestrictedList {...place} kind={list} onLift={ask(true)} />}
      </Sheet>
      {asked && (
        <RestrictDialog
          name={asked.name}
          community={communityName}
          lifting={asked.lifting}
          onClose={() => setAsked(null)}
          onConfirm={(hours) => {
            // `asked` is still the person in this closure after the state is cleared, so closing
            // the dialog first loses nothing.
            setAsked(null);
            restrict.mutate({ ...asked, hours });
          }}
        />
      )}
    </Screen>
  );
}
