import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import type { SupportTicket } from '@/contract/help';
import { rupees } from '@/core/format/rupees';
import { useStrings } from '@/core/locale/useStrings';
import { ticketsQuery } from '@/core/queries/me';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { SubPage } from '@/shell/SubPage';
import { toHref } from '@/shell/toHref';

import { HELP_TOPICS, type HelpTopic, useHelpWays } from '../helpWays';
import { isDoneRequest } from '../requestRules';
import { useReplyBy, useTicketStatus } from '../thread/ticketWords';
import { FormalRow, HelpTiles, useOpenTicket } from './HelpPieces';

const ICONS: Record<HelpTopic, KitIconName> = {
  gst: 'receipt',
  number: 'phone',
  priority: 'wallet',
  cancel: 'repeat',
  access: 'lock',
  appeal: 'flag',
};

/** A member's way to help: what they asked, what to ask about, and what answers itself. */
export function HelpHome() {
  const { help } = useStrings();
  const { openTopic } = useHelpWays();
  const query = useQuery(ticketsQuery());
  const open = query.data?.filter(({ status }) => !isDoneRequest(status)) ?? [];
  const done = query.data?.filter(({ status }) => isDoneRequest(status)) ?? [];
  return (
    <SubPage title={help.title} purpose={help.noneBody} fallback={toHref('/me')}>
      {open.length ? (
        <Requests first title={help.yours} tickets={open} />
      ) : (
        <ListState query={query} skeleton={<SkeletonList count={2} />} />
      )}
      <HelpTiles />
      <SectionLabel text={help.quick} />
      <Card kind="list" divided>
        {HELP_TOPICS.map((topic) => (
          <Row
            key={topic}
            chevron
            leading={<KitTile icon={ICONS[topic]} size={36} />}
            title={help.topics[topic]}
            onPress={() => openTopic(topic)}
          />
        ))}
      </Card>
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
  const { onOpen, onPressIn } = useOpenTicket();
  return (
    <View>
      <SectionLabel first={first} text={title} />
      <Card kind="list" divided>
        {tickets.map((ticket) => (
          <Row
            key={ticket.id}
            chevron
            leading={
              isDoneRequest(ticket.status) ? (
                <KitTile icon="check" tone="green" size={36} />
              ) : (
                <KitTile icon="clock" tone="gold" size={36} />
              )
            }
            title={ticket.subject}
            meta={<Standing ticket={ticket} />}
            onPressIn={() => onPressIn(ticket)}
            onPress={() => onOpen(ticket)}
          />
        ))}
      </Card>
    </View>
  );
}

function Standing({ ticket }: { ticket: SupportTicket }) {
  const { c } = useTheme();
  const { help } = useStrings();
  const wordOf = useTicketStatus();
  const replyBy = useReplyBy();
  const { status, overdue, quotePaise, respondBy } = ticket;
  const { word, ink } = overdue ? { word: help.overdue, ink: c.red.ink } : wordOf(status);
  const isDue = respondBy && !overdue && !isDoneRequest(status) && status !== 'waiting_on_user';
  return (
    <Text numberOfLines={1} style={[typeStyle('rowSub'), { color: c.meta }]}>
      <Text style={[styles.word, { color: ink }]}>{word}</Text>
      {quotePaise && status === 'quoted' ? ` · ${rupees(quotePaise)}` : null}
      {isDue ? ` · ${replyBy(respondBy)}` : null}
    </Text>
  );
}

const styles = StyleSheet.create({ word: typeStyle('pill') });
