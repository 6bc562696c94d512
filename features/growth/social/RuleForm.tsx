/*
 * Creates or edits a rule that sends posts of chosen groups to a social account. One form object
 * holds the choices, and the account, formats and cleaned hashtag are worked out from it on every
 * render, so they cannot fall out of step. The first unmet need goes to the save button as its
 * reason; otherwise send hands the fields to useSaveRule. A rule passed in fixes the account and
 * adds an on/off switch, while a new one starts with a choice of account.
 */
import { useState } from 'react';
import { View } from 'react-native';

import type { SocialAccount } from '@/contract/creator';
import type { Group } from '@/contract/group';
import type { SocialPick, SocialRuleInfo } from '@/contract/social';
import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { ManagePage } from '@/features/studio/ManagePage';
import { ActionBar } from '@/kit/buttons/ActionBar';
import { Button } from '@/kit/buttons/Button';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { RowInput } from '@/kit/fields/RowInput';
import { SwitchRow } from '@/kit/forms/SwitchRow';
import { useLeaveGuard } from '@/kit/layout/useLeaveGuard';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Text } from '@/kit/text/Text';

import { MultiOption } from '../share/groups/MultiOption';
import { handleText, networkOf } from './networks';
import { useSaveRule } from './useSaveRule';

/**
 * The order here is the order in which the choices are listed.
 */
const PICKS: readonly SocialPick[] = ['ask', 'all', 'hashtag'];
/**
 * Tests the tag without its leading sign. Letters, digits and underscores of any script pass, and
 * combining marks are allowed because many scripts write vowels with them. Spaces, hyphens and an
 * empty text fail.
 */
const HASHTAG = /^[\p{L}\p{M}\p{N}_]+$/u;

interface RuleFormProps {
  communityId: string;
  /** The connected ones. */
  accounts: readonly SocialAccount[];
  /**
   * May include archived ones, which are sifted out below.
   */
  groups: readonly Group[];
  /**
   * Left out for a new rule.
   */
  rule?: SocialRuleInfo;
  onDone: () => void;
}

export function RuleForm({ communityId, accounts, groups, rule, onDone }: RuleFormProps) {
  const explain = useErrorText();
  const { socialPosts: words, links, final1121Manage } = useStrings();
  const names = new Map(Object.entries(links.channelNames));
  // Keeps the rule as it was on the first render. A newer one arriving through the props changes
  // neither this nor the form, so the save still gets the state the user started from.
  const [opened] = useState(rule);
  const save = useSaveRule(communityId, accounts);
  // A new rule starts on the first connected account, with no groups, asking each time and
  // switched on. The format stays null until one is picked, and the id is empty when there is no
  // account.
  const [form, setForm] = useState({
    accountId: rule?.account.id ?? accounts[0]?.id ?? '',
    groupIds: rule?.groupIds ?? [],
    format: rule?.format ?? null,
    pick: rule?.pick ?? 'ask',
    hashtag: rule?.hashtag ?? '',
    enabled: rule?.enabled ?? true,
  });
  // Merges into the latest state, so two changes made before a render do not undo each other.
  const set = (change: Partial<typeof form>) => setForm((now) => ({ ...now, ...change }));
  const guard = useLeaveGuard(form);
  // An existing rule keeps its own account even if that is no longer among the connected ones.
  const account = rule?.account ?? accounts.find(({ id }) => id === form.accountId);
  // Empty without an account or for an unknown network, which leaves format undefined.
  const formats = (account && networkOf(account.provider)?.formats) ?? [];
  // Another network may not take what was chosen for the one before.
  const format = formats.find((each) => each === form.format) ?? formats[0];
  // Drops outer spaces and one leading sign: " #run " becomes "run". A doubled sign leaves "#run",
  // which HASHTAG then refuses.
  const hashtag = form.hashtag.trim().replace(/^#/, '');
  // An archived group is offered only while it is chosen, so an older rule can let go of it; once
  // unticked it leaves the list.
  const offered = groups.filter(({ id, archivedAt }) => !archivedAt || form.groupIds.includes(id));
  // Gives the first reason that applies, in the order account, groups, hashtag, or false when
  // nothing is missing. The hashtag counts only when posts are picked by it.
  const missing =
    (!account && words.connectFirst) ||
    (form.groupIds.length === 0 && words.pickGroup) ||
    (form.pick === 'hashtag' && !HASHTAG.test(hashtag) && words.hashtagMissing);

  const send = () => {
    // Narrows both for the lines below; nothing is sent without an account and a format.
    if (!account || !format) return;
    const { groupIds, pick, enabled } = form;
    // A typed hashtag stays in the form when another pick is chosen, so switching back brings it
    // up again, but it is sent as null unless the pick uses it.
    const fields = { groupIds, format, pick, hashtag: pick === 'hashtag' ? hashtag : null };
    save.mutate(
      { opened, accountId: account.id, fields, enabled },
      {
        // The guard is released before onDone, since the form still holds edits when the caller
        // moves on.
        onSuccess() {
          guard.release();
          showToast(words.saved, { icon: 'check' });
          onDone();
        },
      },
    );
  };
  // Takes a chosen group out or adds a new one at the end, building a new array each time so that
  // the state change is seen.
  const toggleGroup = (id: string) =>
    set({
      groupIds: form.groupIds.includes(id)
        ? form.groupIds.filter((each) => each !== id)
        : [...form.groupIds, id],
    });

  // A failed save shows its message under the fields and leaves the form as typed, ready for
  // another try. The hashtag field exists only while that pick is chosen, and its value lives in
  // the form, so hiding the field loses nothing.
  return (
    <ManagePage
      section={final1121Manage.sections.content}
      title={rule ? words.rule : words.newRule}
      purpose={words.rulePurpose}
      communityId={communityId}
      footer={
        <ActionBar>
          <Button title={words.save} loading={save.isPending} whyNot={missing} onPress={send} />
        </ActionBar>
      }
    >
      <Stack>
        {rule ? (
          <FormCard>
            <SwitchRow
              title={words.on}
              meta={`${names.get(rule.account.provider) ?? ''} · ${handleText(rule.account.handle)}`}
              on={form.enabled}
              onChange={(enabled) => set({ enabled })}
            />
          </FormCard>
        ) : null}
        {rule ? null : <SectionLabel first text={words.account} />}
        {rule ? null : (
          <ChooseOne>
            {accounts.map(({ id, provider, handle }) => (
              <Option
                key={id}
                title={names.get(provider) ?? provider}
                meta={handleText(handle)}
                on={id === account?.id}
                onPress={() => set({ accountId: id })}
              />
            ))}
          </ChooseOne>
        )}
        <SectionLabel text={words.groups} />
        <View style={{ gap: 10 }}>
          {offered.map(({ id, name }) => (
            <MultiOption
              key={id}
              title={name}
              on={form.groupIds.includes(id)}
              onPress={() => toggleGroup(id)}
            />
          ))}
        </View>
        <SectionLabel text={words.format} />
        <ChooseOne>
          {formats.map((each) => (
            <Option
              key={each}
              title={words.formats[each]}
              meta={words.formatMeta[each]}
              on={each === format}
              onPress={() => set({ format: each })}
            />
          ))}
        </ChooseOne>
        <SectionLabel text={words.pick} sub={words.pickSub} />
        <ChooseOne>
          {PICKS.map((pick) => (
            <Option
              key={pick}
              title={words.picks[pick]}
              meta={words.pickMeta[pick]}
              on={pick === form.pick}
              onPress={() => set({ pick })}
            />
          ))}
        </ChooseOne>
        {form.pick === 'hashtag' ? (
          <FormCard>
            <FormRow label={words.hashtag}>
              <RowInput
                aria-label={words.hashtag}
                autoCapitalize="none"
                autoCorrect={false}
                placeholder="#"
                maxLength={60}
                value={form.hashtag}
                onChangeText={(text) => set({ hashtag: text })}
              />
            </FormRow>
          </FormCard>
        ) : null}
        {save.error ? <Text tone="danger">{explain(save.error)}</Text> : null}
      </Stack>
    </ManagePage>
  );
}
