/*
 * Draws the editor for a community's moderation rules. The drafts belong to the caller, which
 * passes in the result of `useRuleDrafts`: an edit in a card goes up through `change` and comes
 * back as a new draft, and it is sent only when the save button is pressed. Rules tied to one
 * group stand below and work the other way: `GroupRules` reads them itself through `useRules`, and
 * a choice in its sheet is saved at once. Both halves fold `enabled` and `action` into one
 * three-way choice with `doesOf` and `doing`.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';

import type { ModerationRule } from '@/contract/moderation';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import { ActionRow } from '@/features/moderation/rules/ActionRow';
import { withChange } from '@/features/moderation/rules/ruleSet';
import { useRules } from '@/features/moderation/rules/useRules';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Segmented } from '@/kit/choices/Segmented';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { TextField } from '@/kit/fields/TextField';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { Sheet } from '@/kit/sheet/Sheet';
import { ListState } from '@/kit/states/ListState';
import { Text } from '@/kit/text/Text';

import type { RuleDraft } from './ruleDrafts';
import type { useRuleDrafts } from './useRuleDrafts';

/**
 * The order here is the order of the segments and of the rows in the sheet. Each key needs its
 * entry in `words.actions`, since the segments read `.label` from it without a guard.
 */
const DOES = ['hold', 'warn', 'off'] as const;
type Does = (typeof DOES)[number];
/**
 * Being switched off wins over the action: a rule with `enabled: false` and `action: 'warn'` gives
 * 'off'. The cast checks nothing, so an enabled rule with an action outside `DOES` passes through
 * as it is; look-ups made with the result use `?.` for that case.
 */
const doesOf = ({ enabled, action }: Pick<RuleDraft, 'enabled' | 'action'>) =>
  enabled ? (action as Does) : 'off';
/**
 * The reverse of `doesOf`, as a partial change. For 'off' the action is left out, so a draft that
 * had 'warn' keeps it while it is disabled.
 */
const doing = (does: Does) => (does === 'off' ? { enabled: false } : { enabled: true, action: does });

/**
 * Keep these ascending: `DraftCard` takes the first bound that the threshold does not exceed, so
 * another order would mark the wrong segment.
 */
const SURE = { low: 0.6, middle: 0.8, high: 0.95 } as const;
type Sure = keyof typeof SURE;

interface RulesLaneProps {
  communityId: string;
  rules: ReturnType<typeof useRuleDrafts>;
  onPhrases: () => void;
}

/** What the community watches for, and what happens then. */
export function RulesLane({ communityId, rules, onPhrases }: RulesLaneProps) {
  const words = useStrings().modq;
  const { drafts, query, change, save, saved, error, isChanged, isSaving } = rules;
  const head = <SectionLabel first text={words.rules} sub={words.rulesSub} />;
  // There are no drafts until the rules have been loaded, so `data` is passed as undefined and
  // only the error and the way to try again come from the query.
  if (!drafts)
    return (
      <>
        {head}
        <ListState query={{ data: undefined, error: query.error, refetch: query.refetch }} />
      </>
    );
  return (
    <View>
      {head}
      <Stack>
        {drafts.map((draft) => (
          <DraftCard
            key={draft.kind}
            draft={draft}
            onChange={(next) => change(draft.kind, next)}
            onPhrases={onPhrases}
          />
        ))}
        {error ? (
          <Text role="alert" variant="caption" tone="danger">
            {error}
          </Text>
        ) : null}
        <Button
          title={saved ? words.rulesSaved : words.saveRules}
          kitIcon={saved ? 'check' : undefined}
          disabled={!isChanged}
          loading={isSaving && !saved}
          onPress={save}
        />
      </Stack>
      <GroupRules communityId={communityId} />
    </View>
  );
}

interface DraftCardProps {
  draft: RuleDraft;
  onChange: (change: Partial<RuleDraft>) => void;
  onPhrases: () => void;
}

function DraftCard({ draft, onChange, onPhrases }: DraftCardProps) {
  const words = useStrings().modq;
  const kinds: Record<string, string> = words.ruleKinds;
  const does = doesOf(draft);
  // A kind without words of its own is shown by its raw key.
  const title = kinds[draft.kind] ?? draft.kind;
  // Finds the segment for a threshold that may lie between the steps: 0.7 is above 0.6 but not
  // above 0.8, so it shows as 'middle', and 0.99 passes all three and falls back to 'high'. This
  // only marks a segment; the draft keeps its 0.7 until one is chosen.
  const sure = (Object.keys(SURE) as Sure[]).find((key) => draft.threshold <= SURE[key]) ?? 'high';
  return (
    <FormCard title={title} footer={words.actions[does]?.hint}>
      <Segmented
        kind="value"
        label={title}
        options={DOES.map((key) => ({ key, label: words.actions[key].label }))}
        value={does}
        onChange={(next) => onChange(doing(next))}
      />
      {draft.kind === 'custom_phrase' ? (
        <>
          <TextField
            multiline
            label={words.phrasesHint}
            aria-label={words.phrases}
            autoCapitalize="none"
            value={draft.phrases}
            onChangeText={(phrases) => onChange({ phrases })}
          />
          <Button variant="mini" miniTone="soft" full={false} title={words.phrasesNew} onPress={onPhrases} />
        </>
      ) : null}
      {draft.kind === 'link' ? (
        <TextField
          label={words.domains}
          placeholder={words.domainsHint}
          autoCapitalize="none"
          value={draft.allowDomains}
          onChangeText={(allowDomains) => onChange({ allowDomains })}
        />
      ) : null}
      {draft.kind === 'ai_intent' ? (
        <FormRow label={words.sure}>
          <Segmented
            kind="value"
            label={words.sure}
            options={(Object.keys(SURE) as Sure[]).map((key) => ({ key, label: words.sureness[key] }))}
            value={sure}
            onChange={(next) => onChange({ threshold: SURE[next] })}
          />
        </FormRow>
      ) : null}
    </FormCard>
  );
}

/** Rules that hold in one group alone: here only what they do can be changed. */
function GroupRules({ communityId }: { communityId: string }) {
  const words = useStrings().modq;
  // Undefined until the groups are loaded. The rows do not wait for it: their meta line then holds
  // the action alone.
  const groups = useQuery(groupsQuery(communityId)).data;
  const { rules = [], save } = useRules(communityId);
  const [openId, setOpenId] = useState<string | null>(null);
  // Rules with a null `groupId` hold everywhere and are edited as drafts above.
  const own = rules.filter(({ groupId }) => groupId !== null);
  // Looked up by id on each render, so the sheet shows the rule as it is now and closes by itself
  // if the rule is gone from the list.
  const open = own.find(({ id }) => id === openId);
  if (own.length === 0) return null;
  const kinds: Record<string, string> = words.ruleKinds;
  const actions: Record<string, { label: string }> = words.actions;
  const titleOf = ({ kind }: ModerationRule) => kinds[kind] ?? kind;
  // Closes the sheet without waiting for the save. The list that the person was looking at goes
  // along as `shown`, beside the list with the change in it.
  const choose = (rule: ModerationRule, does: Does) => {
    setOpenId(null);
    save.mutate({ shown: rules, rules: withChange(rules, rule, doing(does)) });
  };
  return (
    <>
      <SectionLabel text={words.oneGroup} />
      <Card kind="list" divided>
        {own.map((rule) => (
          <Row
            key={rule.id}
            chevron
            title={titleOf(rule)}
            meta={[groups?.find(({ id }) => id === rule.groupId)?.name, actions[doesOf(rule)]?.label]
              .filter(Boolean)
              .join(' · ')}
            onPress={() => setOpenId(rule.id)}
          />
        ))}
      </Card>
      <Sheet
        open={open !== undefined}
        wide="short"
        title={open && titleOf(open)}
        subtitle={words.whatHappens}
        onClose={() => setOpenId(null)}
      >
        {open &&
          DOES.map((does) => (
            <ActionRow
              key={does}
              {...words.actions[does]}
              selected={doesOf(open) === does}
              onPress={() => choose(open, does)}
            />
          ))}
      </Sheet>
    </>
  );
}
