import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MyCommunity } from '@/core/communities/MyCommunity';
import { useMyCommunities } from '@/core/communities/useMyCommunities';
import { useStrings } from '@/core/locale/useStrings';
import { useSheetCanvas } from '@/kit/contexts';
import { KindCircle } from '@/kit/icons/KindCircle';
import { Press } from '@/kit/press/Press';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { kindColor } from '@/kit/theme/kindColors';
import { useTheme } from '@/kit/theme/useTheme';

import { usePreset } from '../niche/usePreset';
import { useMayOpen } from '../paths/mayOpen';
import { defaultCreateIn, planAt, showCreateIn } from './createIn';
import { CreateInRow } from './CreateInRow';
import { createKinds, createParams, KIND_ICONS, type MenuKind } from './createKinds';
import { isAmongLeads } from './createTargets';
import { NicheCreateTiles } from './NicheCreateTiles';

interface CreateMenuProps {
  open: boolean;
  onClose: () => void;
  /** Where the menu was opened. */
  communityId: string;
  communityName: string;
  /** The community that is picked at first. */
  prefer?: string | null;
  /** The day for which something is planned. */
  at?: Date | null;
}

const mayCreateIn = ({ role, teamRole, communityStatus }: MyCommunity) =>
  (role === 'creator' || teamRole === 'content_manager') && communityStatus !== 'suspended';

/** Everything that the person can make, and in which community. */
export function CreateMenu({ open, onClose, communityId, communityName, prefer, at }: CreateMenuProps) {
  const { home } = useStrings().shell;
  const router = useRouter();
  // Nothing lands unseen in another community than the one where the menu was opened.
  const communities = useMyCommunities().all.filter((one) => one.id === communityId || mayCreateIn(one));
  const [picked, setPicked] = useState<string | null>(null);
  const chosen = defaultCreateIn(communities, picked ?? prefer, communityId) ?? communityId;
  const opens = useMayOpen(chosen);
  // What the niche makes most stands above. Its tiles cannot carry a day.
  const niche = at ? null : communities.find(({ id }) => id === chosen)?.niche;
  const preset = usePreset(niche);
  const kinds = (Object.keys(createKinds) as MenuKind[]).filter(
    (kind) =>
      !(preset && isAmongLeads(preset, kind)) && opens(createKinds[kind].route.replace('[id]', chosen)),
  );
  const close = () => {
    setPicked(null);
    onClose();
  };
  const go = (route: string, extra?: Record<string, string>) => () => {
    close();
    const params = createParams(route, chosen, at ? planAt(at) : null, extra);
    router.push({ pathname: route as '/', params });
  };
  return (
    <Sheet
      open={open}
      onClose={close}
      title={home.create}
      subtitle={showCreateIn(communities) ? undefined : communityName}
      tall
    >
      <View style={styles.content}>
        {showCreateIn(communities) ? (
          <CreateInRow communities={communities} picked={chosen} onPick={setPicked} />
        ) : null}
        <NicheCreateTiles communityId={chosen} niche={niche} onClose={close} />
        <View style={styles.grid}>
          {kinds.map((kind) => (
            <Tile key={kind} kind={kind} onPress={go(createKinds[kind].route)} />
          ))}
        </View>
      </View>
    </Sheet>
  );
}

function Tile({ kind, onPress }: { kind: MenuKind; onPress: () => void }) {
  const { c, mode } = useTheme();
  const { kinds } = useStrings().manageTab.createSheet;
  const ground = useSheetCanvas() ? c.sheet : c.inset;
  return (
    <Press feel="wide" role="button" onPress={onPress} style={[styles.tile, { backgroundColor: ground }]}>
      <KindCircle icon={KIND_ICONS[kind]} hue={kindColor(kind, mode)} size={36} />
      <Text numberOfLines={2} style={[typeStyle('itemStrong'), styles.name, { color: c.ink }]}>
        {kinds[kind]}
      </Text>
    </Press>
  );
}

const styles = StyleSheet.create({
  content: { gap: 20 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tile: {
    flexGrow: 1,
    flexBasis: '46%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 60,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderRadius: 18,
    borderCurve: 'continuous',
  },
  name: { flex: 1 },
});
