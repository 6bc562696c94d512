import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { View } from 'react-native';

import type { SupportTicket } from '@/contract/help';
import { useStrings } from '@/core/locale/useStrings';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { tintGrid, TintTile } from '@/kit/cards/TintTile';
import { Icon } from '@/kit/icons/Icon';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Row } from '@/kit/rows/Row';
import { toHref } from '@/shell/toHref';

import { ticketQuery } from '../helpReads';
import { HELP_TILES, useHelpWays } from '../helpWays';

/** The four things that people ask about most. */
export function HelpTiles() {
  const { help } = useStrings();
  const { openNewRequest, asksCreator } = useHelpWays();
  return (
    <View>
      <SectionLabel text={help.ask} />
      <View style={tintGrid}>
        {HELP_TILES.map(({ key, icon, colour, category, goesTo }) => (
          <TintTile
            key={key}
            ink={colour}
            icon={<Icon name={icon} size={22} color={colour} />}
            label={help.tiles[key]}
            sub={goesTo === 'community' && asksCreator ? help.toCreator : help.toPlatform}
            onPress={() => openNewRequest(category, goesTo)}
          />
        ))}
      </View>
    </View>
  );
}

/** Leads to the person who must hear formal complaints. */
export function FormalRow() {
  const { help } = useStrings();
  const router = useRouter();
  return (
    <Card kind="list" style={{ marginTop: 20 }}>
      <Row
        chevron
        leading={<KitTile icon="shield" tone="blue" size={36} />}
        title={help.formal}
        meta={help.formalMeta}
        onPress={() => router.push(toHref('/(app)/help/grievance'))}
      />
    </Card>
  );
}

/** Opens a request; it is read from the beginning of the press on. */
export function useOpenTicket() {
  const client = useQueryClient();
  const router = useRouter();
  return {
    onOpen: ({ id }: SupportTicket) => router.push(toHref(`/(app)/help/${id}`)),
    onPressIn: ({ id }: SupportTicket) => void client.prefetchQuery(ticketQuery(id)),
  };
}
