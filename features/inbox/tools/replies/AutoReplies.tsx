import { useRouter } from 'expo-router';

import type { AutoReplyRule } from '@/contract/autoReplies';
import { useCommunity } from '@/core/communities/useCommunity';
import { useMay } from '@/core/communities/useMay';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile, type KitTileProps } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { DesignRow } from '@/kit/design/DesignRow';
import type { RowItem } from '@/kit/design/RowItem';
import { Screen } from '@/kit/page/Screen';
import { Stack } from '@/kit/page/Stack';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';
import { goBack } from '@/shell/goBack';
import { toHref } from '@/shell/toHref';

import { Chats14Header as RepliesHeader, Chats14Purpose as RepliesPurpose } from './Chats14';
import { blankRule, ruleTitle } from './rules';
import { RuleSheet } from './RuleSheet';
import { useRules } from './useRules';

type Kind = AutoReplyRule['kind'];

/** In the order in which a message is tried. */
const KINDS: Kind[] = ['keyword', 'first_message', 'after_hours'];

const TILES = {
  keyword: { icon: 'chat', tone: 'blue' },
  first_message: { icon: 'sparkle', tone: 'gold' },
  after_hours: { icon: 'moon', tone: 'violet' },
} satisfies Record<Kind, KitTileProps>;

interface ReplyRowProps {
  it: RowItem;
  sel: boolean;
  onOpen: () => void;
  onToggle: (enabled: boolean) => void;
}

const ReplyRow = ({ it, sel, onOpen, onToggle }: ReplyRowProps) => (
  <DesignRow row={it} sel={sel} onOpen={onOpen} onToggle={(_, enabled) => onToggle(enabled)} />
);

/** What is answered by itself when a member writes. */
export function AutoReplies({ communityId }: { communityId: string }) {
  const strings = useStrings();
  const words = strings.inboxSettings.replies;
  const router = useRouter();
  const communityRead = useCommunity(communityId);
  const community = communityRead.data;
  const quiet = community?.quietHours;
  const { query, rules, selected, busy, error, open, close, add, finish, toggle } = useRules(communityId);
  const editing = selected === null ? undefined : rules[selected];

  const plainRow = (rule: AutoReplyRule) => ({
    wrap: true,
    leading: <KitTile {...TILES[rule.kind]} size={36} />,
    title: ruleTitle(rule, quiet, strings),
  });
  const maySet = useMay(communityId)('settings.manage');
  const withoutHours = {
    meta: words.setQuiet,
    right: maySet && (
      <Button
        variant="mini"
        miniTone="soft"
        on="card"
        title={words.settings}
        onPress={() => router.push(toHref(`/community/${communityId}/settings`))}
      />
    ),
  };

  function ruleRow(rule: AutoReplyRule, index: number) {
    const sel = index === selected;
    if (rule.kind === 'after_hours' && !quiet)
      return <Row key={index} {...plainRow(rule)} {...withoutHours} sel={sel} onPress={() => open(index)} />;
    const it: RowItem = {
      text: ruleTitle(rule, quiet, strings),
      meta: rule.reply && strings.automations.quote(rule.reply),
      toggle: rule.enabled,
      lead: { k: 'tile', ...TILES[rule.kind] },
    };
    return (
      <ReplyRow
        key={index}
        it={it}
        sel={sel}
        onOpen={() => open(index)}
        onToggle={(on) => toggle(index, on)}
      />
    );
  }

  function slotRow(kind: Kind) {
    const row = plainRow(blankRule(kind));
    if (kind === 'after_hours' && !quiet) return <Row key={kind} {...row} {...withoutHours} />;
    const help = { keyword: words.wordsHelp, first_message: words.firstHelp, after_hours: words.afterHelp };
    const button = (
      <Button
        variant="mini"
        miniTone="soft"
        on="card"
        kitIcon="plus"
        title={words.add}
        disabled={busy}
        onPress={() => add(kind)}
      />
    );
    return <Row key={kind} {...row} meta={help[kind]} right={button} />;
  }

  const slots = KINDS.filter((kind) => kind === 'keyword' || !rules.some((rule) => rule.kind === kind));
  return (
    <Screen
      style={{ paddingTop: 10 }}
      bar={<RepliesHeader subPart={community?.name} onBack={() => goBack(router)} />}
    >
      <RepliesPurpose />
      {query.data && community ? (
        <Stack>
          {rules.length > 0 ? (
            <Card kind="list" divided>
              {rules.map(ruleRow)}
            </Card>
          ) : null}
          <Card kind="list" divided>
            {slots.map(slotRow)}
          </Card>
          <Note kitIcon="info" text={words.order} />
        </Stack>
      ) : (
        <ListState query={query.data ? communityRead : query} />
      )}
      {editing ? (
        <RuleSheet
          rule={editing}
          title={ruleTitle(editing, quiet, strings)}
          busy={busy}
          error={error}
          onSave={finish}
          onClose={close}
        />
      ) : null}
    </Screen>
  );
}
