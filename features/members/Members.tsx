/*
 * Shows a community's members with search, filters and paging, and lets the team open one person
 * or pick several to remove. Filter and typed text feed the members' list, whose people are cut
 * into a team card and a card for everyone else. One press handler serves both modes: it opens a
 * person, or ticks them while picking. Removal goes from the picked ids through a dialog, whose
 * result is then shown as a note above the list.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CommunityMember, MemberFilter } from '@/contract/members';
import { mayIn } from '@/core/communities/mayIn';
import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { accessRequestsQuery } from '@/core/queries/studio';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { TopButton } from '@/kit/buttons/TopButton';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { CreatorFilterChips } from '@/kit/creatorTools/CreatorFilterChips';
import { SearchField } from '@/kit/fields/SearchField';
import { useSafeBottom } from '@/kit/layout/safeBottom';
import { List } from '@/kit/list/List';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { loadNextPage, NextPageFoot } from '@/kit/states/NextPageFoot';
import { pageX } from '@/kit/theme/sizes';
import { toHref } from '@/shell/toHref';

import { MemberLine } from './MemberLine';
import { FILTERS, removalLine } from './memberRules';
import { NobodyShown } from './NobodyShown';
import { OpenMember } from './OpenMember';
import { RemoveDialog } from './RemoveDialog';
import { useMembersList } from './useMembersList';

interface MembersProps {
  communityId: string;
  /** Who is open from the start. */
  membershipId?: string;
}

/**
 * Labels and people share one list, so that a long community scrolls as a whole; `kind` tells the
 * drawing code which it has.
 */
type ListRow =
  | { key: string; kind: 'member'; member: CommunityMember; first: boolean; last: boolean }
  | { key: string; kind: 'label'; text: string; sub?: string };

/**
 * First and last are counted within the given group, so the team and the others each get their own
 * closed card. A single member is both first and last.
 */
const inCard = (members: readonly CommunityMember[]): ListRow[] =>
  members.map((member, at) => ({
    key: member.membershipId,
    kind: 'member',
    member,
    first: at === 0,
    last: at === members.length - 1,
  }));

/** Everybody in a community, and what the team can do with them. */
export function Members({ communityId, membershipId }: MembersProps) {
  const router = useRouter();
  const { members: words, p17Members } = useStrings();
  const { roll, select } = p17Members;
  const community = useMine(communityId);
  const isCreator = mayIn(community, 'creator');
  // Room below the last row; 90 more are added further down while the bar with the remove button
  // is showing.
  const paddingBottom = useSafeBottom() + 28;

  const [filter, setFilter] = useState<MemberFilter>('all');
  const [typed, setTyped] = useState('');
  // The prop counts on the first render alone; a later change of membershipId does not open
  // somebody else.
  const [openId, setOpenId] = useState(membershipId ?? null);
  // Null means not picking, an empty set means picking with nobody chosen yet. The two must stay
  // apart, because the empty set already changes the head, the button and what a press does. Ids
  // remain picked when the filter or the search changes, so the count can include people who are
  // not in view.
  const [picked, setPicked] = useState<ReadonlySet<string> | null>(null);
  const [confirming, setConfirming] = useState(false);
  const [result, setResult] = useState<string | null>(null);

  const list = useMembersList(communityId, filter, typed);
  const waiting = useQuery(accessRequestsQuery(communityId)).data?.length ?? 0;

  const title = words.title;
  // Nobody may restrict an owner or themselves. The creator may restrict everyone else, others on
  // the team just those with the plain "member" role, so they cannot act on one another.
  const mayRestrict = ({ role, membershipId: id }: CommunityMember) =>
    role !== 'owner' && id !== community?.membershipId && (isCreator || role === 'member');
  // Picking leads to removal, so it leaves out people who are already banned or removed, and any
  // other status too.
  const mayPick = (member: CommunityMember) =>
    mayRestrict(member) && (member.status === 'active' || member.status === 'muted');
  function press(member: CommunityMember) {
    if (!picked) return setOpenId(member.membershipId);
    // While picking, a press on somebody who cannot be picked does nothing; it does not open their
    // sheet either.
    if (!mayPick(member)) return;
    // A copy, because React compares state by identity and would not draw again for a set changed
    // in place.
    const next = new Set(picked);
    // Delete tells whether the id was there: if it was, it is now gone, and if not, it is added.
    // That makes the press a toggle.
    if (!next.delete(member.membershipId)) next.add(member.membershipId);
    setPicked(next);
  }

  // A narrowed list stays flat, without a team section, so those found stand together whatever
  // their role.
  const team = list.isNarrow ? [] : list.members.filter(({ role }) => role !== 'member');
  // When this is empty the head shows NobodyShown, even if team members are listed below it.
  const others = list.isNarrow ? list.members : list.members.filter(({ role }) => role === 'member');
  // The heading for the others appears just when a team stands above them. In the team the owner
  // comes first: the comparison gives 1 when b alone is the owner, and 0 between two without that
  // role, which keeps the order they came in.
  const rows: ListRow[] = [
    ...(team.length
      ? [
          { key: 'team', kind: 'label', text: roll.team, sub: roll.explainTeam } as const,
          ...inCard(team.toSorted((a, b) => Number(b.role === 'owner') - Number(a.role === 'owner'))),
        ]
      : []),
    ...(team.length && others.length
      ? [{ key: 'others', kind: 'label', text: words.everyone } as const]
      : []),
    ...inCard(others),
  ];

  // While picking, the count replaces the card of waiting requests, so nothing here leads away
  // from a half-made choice.
  const top = picked ? (
    <SectionLabel first text={select.picked(picked.size)} sub={select.hint} />
  ) : waiting ? (
    <Card kind="list">
      <Row
        chevron
        leading={<KitTile icon="users" />}
        title={words.waiting(waiting)}
        meta={words.waitingBody}
        onPress={() => router.push(toHref(`/(app)/community/${communityId}/join-requests`))}
      />
    </Card>
  ) : null;

  return (
    <ManagePage
      {...{ title, communityId }}
      scroll={false}
      right={
        <View style={styles.top}>
          {picked ? null : (
            <TopButton
              kitIcon="eye"
              label={words.trace.title}
              onPress={() => router.push(toHref(`/(app)/community/${communityId}/growth/trace`))}
            />
          )}
          <Button
            variant="mini"
            miniTone="w"
            title={picked ? select.cancel : select.start}
            onPress={() => {
              // Cancelling drops the choice altogether, and starting again begins empty. Either
              // way the note about the last removal goes.
              setPicked(picked ? null : new Set());
              setResult(null);
            }}
          />
        </View>
      }
      footer={
        picked?.size ? (
          <ActionBar>
            <Button variant="danger" title={select.remove(picked.size)} onPress={() => setConfirming(true)} />
          </ActionBar>
        ) : null
      }
    >
      <View style={styles.list}>
        <List
          rowStyle={styles.row}
          rows={rows}
          keyOf={({ key }) => key}
          kindOf={({ kind }) => kind}
          contentStyle={{ paddingBottom: paddingBottom + (picked?.size ? 90 : 0) }}
          scrollBar={false}
          head={
            <View style={[styles.head, rows[0]?.kind === 'label' && styles.aboveLabel]}>
              {result ? <Note tone="mint" kitIcon="check" text={result} /> : null}
              {top}
              <SearchField placeholder={words.search} value={typed} onChangeText={setTyped} />
              <CreatorFilterChips
                options={FILTERS.map((key) => ({ key, label: words.filters[key] }))}
                value={filter}
                onChange={setFilter}
              />
              {others.length === 0 ? (
                <NobodyShown
                  {...{ list, filter, community }}
                  isNamed={typed.trim() !== ''}
                  onAll={() => setFilter('all')}
                />
              ) : null}
            </View>
          }
          draw={(row) =>
            row.kind === 'label' ? (
              <SectionLabel text={row.text} sub={row.sub} />
            ) : (
              <MemberLine
                {...row}
                selected={row.key === openId}
                picking={picked && mayPick(row.member) ? { on: picked.has(row.key) } : null}
                onPress={press}
              />
            )
          }
          foot={<NextPageFoot query={list.query} />}
          onNearEnd={() => loadNextPage(list.query)}
        />
      </View>
      {community ? (
        <OpenMember
          {...{ community, mayRestrict }}
          membershipId={openId}
          known={openId ? list.memberOf(openId) : undefined}
          onClose={() => setOpenId(null)}
        />
      ) : null}
      {confirming && picked && community ? (
        <RemoveDialog
          {...{ communityId }}
          communityName={community.name}
          ids={[...picked]}
          onClose={() => setConfirming(false)}
          onRemoved={(removal) => {
            // Leaving the picking mode matters here: the ids in the set have just been dealt with
            // and must not be offered for removal again. The note stays until picking is started
            // anew.
            setConfirming(false);
            setPicked(null);
            setResult(removalLine(removal, select));
          }}
        />
      ) : null}
    </ManagePage>
  );
}

const styles = StyleSheet.create({
  // To the window's edges, where strips of chips and the cards' shadows end.
  list: { flex: 1, marginHorizontal: -pageX },
  row: { paddingHorizontal: pageX },
  aboveLabel: { paddingBottom: 0 },
  head: { gap: 14, paddingBottom: 14 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
