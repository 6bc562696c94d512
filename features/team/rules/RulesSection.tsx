/*
 * Lists the moderation rules that apply to one group and lets each be set to hold, warn or off in
 * a sheet, with custom phrases edited in a card of their own. The section shows a filtered view,
 * but every save starts from the full list of the community, so rules of other groups stay part of
 * what is sent.
 */
import { useState } from 'react';

import type { ModerationRule } from '@/contract/moderation';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Sheet } from '@/kit/sheet/Sheet';
import { ListState } from '@/kit/states/ListState';

import { NavRow } from '../NavRow';
import type { GroupToolProps } from '../useGroupTool';
import { ActionRow } from '@/features/moderation/rules/ActionRow';
import { PhrasesCard } from '@/features/moderation/rules/PhrasesCard';
import { withChange, withPhrase } from '@/features/moderation/rules/ruleSet';
import { useRules } from '@/features/moderation/rules/useRules';

const ACTIONS = ['hold', 'warn', 'off'] as const;

/**
 * A disabled rule reads as off whatever action it still stores; off is a choice on screen, not an
 * action that gets saved.
 */
const actionOf = ({ enabled, action }: ModerationRule) => (enabled ? action : 'off');

/** The rules that hold in this group: the community's, and its own. */
export function RulesSection({ communityId, groupId }: GroupToolProps) {
  const words = useStrings().modq;
  const { query, rules, save } = useRules(communityId);
  // A position in the filtered list below, not an id, so it only means something against that
  // list.
  const [openAt, setOpenAt] = useState<number | null>(null);
  const head = <SectionLabel text={words.rules} sub={words.rulesSub} />;
  if (!rules)
    return (
      <>
        {head}
        <ListState query={{ data: undefined, error: query.error, refetch: query.refetch }} />
      </>
    );

  // A rule without a group belongs to the whole community and passes: for group g1, a missing
  // groupId becomes g1 and matches, while a rule of g2 does not.
  const here = rules.filter((rule) => (rule.groupId ?? groupId) === groupId);
  // A position past the end gives undefined, which keeps the sheet closed.
  const open = openAt === null ? undefined : here[openAt];
  const kinds: Record<string, string> = words.ruleKinds;
  const actions: Record<string, { label: string }> = words.actions;
  const titleOf = ({ kind }: ModerationRule) => kinds[kind] ?? kind;
  // An action without a label shows its raw name, and the filter drops the second part for
  // community rules so that no separator is left hanging.
  const metaOf = (rule: ModerationRule) =>
    [actions[actionOf(rule)]?.label ?? rule.action, rule.groupId && words.onlyHere]
      .filter(Boolean)
      .join(' · ');
  // Pass the full list as all, not the filtered one. Choosing off sends enabled: false alone,
  // while hold and warn also switch the rule on again.
  function choose(rule: ModerationRule, action: (typeof ACTIONS)[number], all: ModerationRule[]) {
    setOpenAt(null);
    const change = action === 'off' ? { enabled: false } : { enabled: true, action };
    save.mutate({ shown: all, rules: withChange(all, rule, change) });
  }
  // Adding a phrase returns the promise of the save, so the card can wait for it; changing phrases
  // does not. The old config is spread first, so its other settings survive when phrases is
  // replaced.
  return (
    <>
      {head}
      <Card kind="list" divided>
        {here.map((rule, at) => (
          <NavRow key={at} title={titleOf(rule)} meta={metaOf(rule)} onPress={() => setOpenAt(at)} />
        ))}
      </Card>
      <PhrasesCard
        rules={here.filter(({ kind }) => kind === 'custom_phrase')}
        onAdd={(phrase) => save.mutateAsync({ shown: rules, rules: withPhrase(rules, phrase) })}
        onChange={(rule, phrases) =>
          save.mutate({
            shown: rules,
            rules: withChange(rules, rule, { config: { ...rule.config, phrases } }),
          })
        }
      />
      <Sheet
        open={open !== undefined}
        wide="short"
        title={open && titleOf(open)}
        subtitle={words.whatHappens}
        onClose={() => setOpenAt(null)}
      >
        {open &&
          ACTIONS.map((action) => (
            <ActionRow
              key={action}
              {...words.actions[action]}
              selected={actionOf(open) === action}
              onPress={() => choose(open, action, rules)}
            />
          ))}
      </Sheet>
    </>
  );
}
