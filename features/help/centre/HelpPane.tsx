import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SupportTicket } from '@/contract/help';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { ticketsQuery } from '@/core/queries/me';
import { useAuth } from '@/core/session/useAuth';
import { Card } from '@/kit/cards/Card';
import { Fold } from '@/kit/forms/Fold';
import type { IconName } from '@/kit/icons/glyphNames';
import { Icon } from '@/kit/icons/Icon';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Press } from '@/kit/press/Press';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubPage } from '@/shell/SubPage';
import { toHref } from '@/shell/toHref';

import { HELP_CATEGORIES, HELP_TOPICS, type HelpTopic, useHelpWays } from '../helpWays';
import { isDoneRequest } from '../requestRules';
import { FormalRow, HelpTiles, useOpenTicket } from './HelpPieces';
import { TicketRow } from './TicketRow';

const TOPIC_ICONS: Record<HelpTopic, IconName> = {
  gst: 'file-text',
  number: 'phone',
  priority: 'zap',
  cancel: 'repeat',
  access: 'lock',
  appeal: 'flag',
};

const keysOf = <Key extends string>(table: Record<Key, unknown>) => Object.keys(table) as Key[];

/** A creator's way to help. */
export function HelpPane() {
  const { help } = useStrings();
  const name = useAuth((auth) => auth.session?.account.displayName);
  const { openNewRequest, openTopic } = useHelpWays();
  const query = useQuery(ticketsQuery());
  const open = query.data?.filter(({ status }) => !isDoneRequest(status)) ?? [];
  const done = query.data?.filter(({ status }) => isDoneRequest(status)) ?? [];
  return (
    <SubPage big title={help.hello(firstName(name))} purpose={help.noneBody} fallback={toHref('/me')}>
      {open.length ? (
        <Requests first title={help.yours} tickets={open} />
      ) : (
        <ListState query={query} skeleton={<SkeletonList count={2} />} />
      )}
      <HelpTiles />
      <SectionLabel text={help.quick} />
      <View style={styles.grid}>
        {HELP_TOPICS.map((topic) => (
          <SmallTile
            key={topic}
            icon={TOPIC_ICONS[topic]}
            label={help.topics[topic]}
            onPress={() => openTopic(topic)}
          />
        ))}
      </View>
      <SectionLabel text={help.moreAbout} />
      <View style={styles.grid}>
        {keysOf(HELP_CATEGORIES).map((category) => (
          <SmallTile
            key={category}
            icon={HELP_CATEGORIES[category]}
            label={help.categories[category]}
            onPress={() => openNewRequest(category, 'platform')}
          />
        ))}
      </View>
      <Questions />
      {done.length ? <Requests title={help.earlier} tickets={done} /> : null}
      <FormalRow />
    </SubPage>
  );
}

interface RequestsProps {
  title: string;
  tickets: readonly SupportTicket[];
  first?: boolean;
}

function Requests({ title, tickets, first }: RequestsProps) {
  const ways = useOpenTicket();
  return (
    <View>
      <SectionLabel first={first} text={title} />
      {tickets.map((t, at) => (
        <TicketRow key={t.id} row={{ t, first: at === 0, last: at === tickets.length - 1 }} {...ways} />
      ))}
    </View>
  );
}

/** Three of them share a line. */
function SmallTile({ icon, label, onPress }: { icon: IconName; label: string; onPress: () => void }) {
  const { c } = useTheme();
  return (
    <Press role="button" feel="wide" onPress={onPress} style={[styles.tile, { backgroundColor: c.sheet }]}>
      <Icon name={icon} size={20} color={c.primary} />
      <Text numberOfLines={2} style={[typeStyle('pill'), styles.label, { color: c.ink }]}>
        {label}
      </Text>
    </Press>
  );
}

/** What creators often ask, with answers that open in place. */
function Questions() {
  const { c } = useTheme();
  const { help } = useStrings();
  const [shown, setShown] = useState<string | null>(null);
  return (
    <>
      <SectionLabel text={help.often} />
      <Card kind="list" divided>
        {keysOf(help.questions).map((key) => {
          const { ask, answer } = help.questions[key];
          const isOpen = shown === key;
          return (
            <Press
              key={key}
              role="button"
              feel="row"
              accessibilityState={{ expanded: isOpen }}
              onPress={() => setShown(isOpen ? null : key)}
              style={styles.question}
            >
              <View style={styles.ask}>
                <Text style={[typeStyle('row'), styles.words, { color: c.ink }]}>{ask}</Text>
                <Fold open={isOpen} size="s" color={c.ink3} />
              </View>
              {isOpen ? <Text style={[typeStyle('body'), { color: c.ink2 }]}>{answer}</Text> : null}
            </Press>
          );
        })}
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tile: {
    flexGrow: 1,
    flexBasis: '30%',
    // One alone in its line is as wide as the others.
    maxWidth: '32.4%',
    minHeight: 84,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 10,
    borderRadius: 16,
    borderCurve: 'continuous',
  },
  label: { textAlign: 'center' },
  question: { gap: 8, paddingVertical: 14, paddingHorizontal: 16 },
  ask: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, minWidth: 0 },
});
