/*
 * Collects a channel, a target, an optional label and message and an optional end date, and makes
 * an invite link from them. One form object holds the input, and the list of targets is put
 * together from the community, its groups and its catalogue. Pressing the button turns the form
 * into a request body and sends it through a create-once helper that lives as long as the page. On
 * success the leave guard is released, the link goes to the top of the cached list and the page
 * goes back.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';

import type { InviteLink } from '@/contract/links';
import { liveGroups } from '@/core/communities/liveGroups';
import { mayIn } from '@/core/communities/mayIn';
import { useCommunity } from '@/core/communities/useCommunity';
import { useMine } from '@/core/communities/useMine';
import { useStrings } from '@/core/locale/useStrings';
import { linksQuery } from '@/core/queries/administration';
import { groupsQuery } from '@/core/queries/groups';
import { useMutation } from '@/core/writes/useMutation';
import { createOnce } from '@/features/selling/createOnce';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ToolChips } from '@/kit/choices/ToolChips';
import { showToast } from '@/kit/dialogs/showToast';
import { DateTimeField } from '@/kit/fields/DateTimeField';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { Stack } from '@/kit/page/Stack';
import { PickRow } from '@/kit/rows/PickRow';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';
import { useRouterHere } from '@/shell/useRouterHere';

import { CATALOGUE } from '../page/catalogue';
import { useShareCatalogue } from '../page/useShareCatalogue';
import { type Channel, CHANNELS, createLink, isSameLink, linkBody, type LinkForm } from './inviteLinks';

/**
 * Group and item both null stand for the community itself, so an untouched form already has a
 * valid target.
 */
const BLANK: LinkForm = {
  channel: 'whatsapp',
  label: '',
  groupId: null,
  item: null,
  message: '',
  ends: false,
  endsOn: '',
};

/**
 * Object.keys is typed as plain strings, hence the cast. The order of the entries in CHANNELS is
 * the order of the chips.
 */
const CHANNEL_KEYS = Object.keys(CHANNELS) as Channel[];

/** The places that a link can lead to, each under a key of its own. */
function useTargets(communityId: string) {
  const { growth, linksPage: words } = useStrings();
  const name = useCommunity(communityId).data?.name ?? '';
  const mine = useMine(communityId);
  const groups = liveGroups(useQuery(groupsQuery(communityId)).data, true);
  const { items } = useShareCatalogue(communityId, growth.sharePage.item);
  // A target sets a group or an item, not both, and the community's sets neither. The word group
  // or the kind goes before the id, so equal ids from different lists give different keys. Groups
  // are offered only if they allow manual invites and the user may manage members in that very
  // group; items marked inside are left out.
  return [
    { key: '', label: name, subtitle: words.toCommunity, groupId: null, item: null },
    ...groups
      .filter(({ id, access }) => access.manualInvitesAllowed && mayIn(mine, 'members.manage', id))
      .map((group) => ({
        key: `group ${group.id}`,
        label: group.name,
        subtitle: words.toGroup,
        groupId: group.id,
        item: null,
      })),
    ...items
      .filter(({ inside }) => !inside)
      .map(({ kind, id, title }) => ({
        key: `${kind} ${id}`,
        label: title,
        subtitle: growth.sharePage.one[kind],
        groupId: null,
        item: { slug: CATALOGUE[kind].slug, id },
      })),
  ];
}

/** Makes an invite link whose joins can be told from those of others. */
export function NewLink({ communityId }: { communityId: string }) {
  const router = useRouterHere();
  const client = useQueryClient();
  const { linksPage: words } = useStrings();
  const targets = useTargets(communityId);
  // Kept in state so that the date field gets the same lower limit on each render.
  const [today] = useState(() => new Date());
  const [form, setForm] = useState(BLANK);
  // Merges into the latest form, not the one from this render, so two changes in quick succession
  // do not undo each other.
  const set = (change: Partial<LinkForm>) => setForm((before) => ({ ...before, ...change }));
  const guard = useLeaveGuard(form);
  const list = linksQuery(communityId);
  // The lazy initial state keeps one helper across renders, so a second press after a failure goes
  // through the same one; a new helper per render would lose what it holds. The zero stale time
  // makes the lookup ask the server instead of accepting the cached list.
  const [once] = useState(() => createOnce<InviteLink>(() => client.fetchQuery({ ...list, staleTime: 0 })));
  // Both parts must match. With group g1 and no item, the community fails on null against g1,
  // while the group's row fits because both item ids are undefined.
  const target = targets.find(({ groupId, item }) => groupId === form.groupId && item?.id === form.item?.id);

  const make = useMutation({
    mutationFn() {
      // Taken once per attempt, so that creating, recognising and comparing all use the same
      // values even if the form is edited meanwhile.
      const body = linkBody(form);
      return once({
        create: () => createLink(communityId, body),
        isIt: (made) => isSameLink(made, body),
        // A link cannot be changed: another target needs one of its own.
        change: async (made) => (isSameLink(made, body) ? made : createLink(communityId, body)),
      });
    },
    onSuccess(made) {
      // Has to come before going back, as the form still differs from the blank one and the guard
      // would see unsaved input.
      guard.release();
      // A link just made starts with no opens and no purchases, so the list can show it without
      // another read.
      const link = { ...made, forImport: false, opens: 0, bought: 0 };
      // Any entry with the same id is removed first, since the lookup above may already have
      // fetched the new link: adding b to b, a gives b, a, and adding c gives c, b, a. Without a
      // cached list it starts from an empty one.
      client.setQueryData(list.queryKey, (links = []) => [link, ...links.filter(({ id }) => id !== link.id)]);
      showToast(words.made, { icon: 'check' });
      goBack(router, toHref(`/community/${communityId}/links`));
    },
    // The page stays open with the form as it was, so the user can press again.
    onError: (error) => showToast(error, { tone: 'failed' }),
  });

  // An end that is switched on but has no date disables the button and shows the hint. Switching
  // it off unblocks the button but leaves a date already picked in the form, so it is back when
  // the switch is turned on again.
  return (
    <ManagePage
      title={words.newTitle}
      purpose={words.newPurpose}
      section={words.section}
      communityId={communityId}
      footer={
        <ActionBar>
          <Button
            title={words.makeNow}
            disabled={form.ends && !form.endsOn}
            hint={form.ends && !form.endsOn ? words.pickEnd : null}
            loading={make.isPending}
            onPress={() => make.mutate()}
          />
        </ActionBar>
      }
    >
      <Stack>
        <FormCard>
          <FormRow label={words.channel}>
            <ToolChips
              variant="radio"
              options={CHANNEL_KEYS.map((key) => ({ key, label: words.channels[key] }))}
              isOn={(key) => key === form.channel}
              onPick={(channel) => set({ channel })}
            />
          </FormRow>
          <PickRow
            label={words.target}
            value={target?.key ?? ''}
            options={targets}
            onPick={(key) => {
              // An unknown key falls back to two nulls, which means the community. Both fields are
              // set together, so picking a group clears an item picked earlier, and the other way
              // round.
              const { groupId = null, item = null } = targets.find((each) => each.key === key) ?? {};
              set({ groupId, item });
            }}
          />
          <FormRow optional label={words.label} hint={words.labelHint}>
            <RowInput
              aria-label={words.label}
              placeholder={words.labelPh}
              value={form.label}
              onChangeText={(label) => set({ label })}
              maxLength={80}
            />
          </FormRow>
          <FormRow optional label={words.messageLabel}>
            <RowInput
              multiline
              aria-label={words.messageLabel}
              placeholder={words.messagePh}
              value={form.message}
              onChangeText={(message) => set({ message })}
              maxLength={500}
            />
          </FormRow>
        </FormCard>
        <FormCard>
          <SwitchRow
            title={words.ends}
            meta={words.endsSub}
            on={form.ends}
            onChange={(ends) => set({ ends })}
          />
          {form.ends ? (
            <FormRow label={words.endsOn}>
              <DateTimeField
                bare
                mode="date"
                label={words.endsOn}
                value={form.endsOn}
                minimumDate={today}
                onChange={(endsOn) => set({ endsOn })}
              />
            </FormRow>
          ) : null}
        </FormCard>
      </Stack>
    </ManagePage>
  );
}
