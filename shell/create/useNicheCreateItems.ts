/*
 * Turns a niche's preset into tiles that are ready to draw and press. Kinds and targets come from
 * leadKinds, those that the person may not open are dropped, and the rest is split by position
 * into full and compact items. The page to open is settled only on press, when a title or a group
 * may still be added to the target.
 */
import { useQuery } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { NicheKey } from '@/contract/niche';
import { useStrings } from '@/core/locale/useStrings';
import { groupsQuery } from '@/core/queries/groups';
import type { IconName } from '@/kit/icons/glyphNames';
import type { Strings } from '@/strings/stringsFor';

import type { CreateKind } from '../niche/CreateKind';
import { groupNamed } from '../niche/groupNamed';
import { useNicheHubLabels } from '../niche/nicheHub';
import { useNicheLabel } from '../niche/nicheWords';
import { usePreset } from '../niche/usePreset';
import { useMayOpen } from '../paths/mayOpen';
import { FLOW_ROUTES } from './createKinds';
import {
  type CreateTarget,
  KIND_TARGETS,
  leadKinds,
  LIVE_EVENT_TARGET,
  NICHE_KIND_ICONS,
  ONE_ROUTE,
  ONLINE_ROUTE,
} from './createTargets';

export interface NicheCreateItem {
  kind: CreateKind;
  icon: IconName;
  name: string;
  /** Empty for the compact ones. */
  hint: string;
  onPress: () => void;
}

export interface NicheCreateMenu {
  kicker: string;
  items: NicheCreateItem[];
  compact: NicheCreateItem[];
}

/** Niches that make so much that only the first few things get a line of explanation. */
const COMPACT_NICHES: ReadonlySet<NicheKey> = new Set(['fitness', 'exam_prep', 'other']);
const LEAD_COUNT = 4;

type PlusKey = Exclude<keyof Strings['niche']['plus'], 'forNiche'>;
/** Words of their own for what another tile would be called, too. */
export const NICHE_PLUS_LABELS: Partial<Record<NicheKey, Partial<Record<CreateKind, PlusKey>>>> = {
  cooking: { live: 'cookAlong' },
  exam_prep: { live: 'doubtClass' },
  parenting_kids: { live: 'onlineEvent' },
  wellness: { live: 'onlineEvent' },
};

const withParams = (target: CreateTarget, params: Record<string, string>) => ({
  ...target,
  params: { ...target.params, ...params },
});

/**
 * Builds the concrete path for the permission check: the recipe target with id 'c1' becomes
 * /(app)/community/c1/growth/compose/recipe.
 */
const pathOf = ({ to, params }: CreateTarget, id: string) =>
  to.replace('[id]', id).replace('[kind]', params?.kind ?? '');

/** What the creators of a niche make most. `close` is called before a page opens. */
export function useNicheCreateItems(
  communityId: string,
  niche: NicheKey | null | undefined,
  close: () => void,
): NicheCreateMenu {
  const router = useRouter();
  const strings = useStrings();
  const preset = usePreset(niche);
  const nicheLabel = useNicheLabel();
  const opens = useMayOpen(communityId);
  const oneTitle = useNicheHubLabels(niche)('one');
  const streams = preset?.createKinds.includes('stream_alert') ?? false;
  // Groups are fetched only for a niche that offers stream alerts. Until they arrive the list is
  // empty, and that tile opens without a group.
  const groups = useQuery({ ...groupsQuery(communityId), enabled: streams }).data ?? [];
  // Must stay below all the hooks, so that they run in the same order before and after the preset
  // is known.
  if (!preset) return { kicker: '', items: [], compact: [] };

  const { plus } = strings.niche;
  // With Infinity the first slice below takes everything and the compact one stays empty.
  const leads = COMPACT_NICHES.has(preset.niche) ? LEAD_COUNT : Infinity;
  const streamGroup = groupNamed(groups, 'stream');
  // Filtering comes before the positions are counted, so a kind that may not be opened doesn't use
  // up one of the lead places.
  const mine = leadKinds(preset).filter(({ target }) => opens(pathOf(target, communityId)));
  const all = mine.map(({ kind, target }, at): NicheCreateItem => {
    const isLead = at < leads;
    const plusKey = isLead ? NICHE_PLUS_LABELS[preset.niche]?.[kind] : undefined;
    const words = plusKey ? plus[plusKey] : preset.createLabels?.[kind];
    // Without words of its own a kind is called by its key: 'market_note' reads "market note".
    const name = words?.label ?? kind.replaceAll('_', ' ');
    const destination = () => {
      if (isLead && kind === 'stream_alert' && streamGroup)
        return withParams(target, { groupId: streamGroup.id });
      if (target.to === ONE_ROUTE && oneTitle) return withParams(target, { title: oneTitle });
      // The online route is not pushed itself: the event form opens instead, with kind 'online'
      // and the tile's name as title.
      return target.to === ONLINE_ROUTE ? withParams(LIVE_EVENT_TARGET, { title: name }) : target;
    };
    const onPress = () => {
      close();
      const { to, params } = destination();
      // A false `flow` spreads to nothing, so compact tiles open such routes without the flag.
      const flow = isLead && FLOW_ROUTES.has(to) && { flow: '1' };
      router.push({ pathname: to, params: { id: communityId, ...flow, ...params } });
    };
    const icon = NICHE_KIND_ICONS[preset.niche]?.[kind] ?? KIND_TARGETS[kind].icon ?? 'plus';
    return { kind, icon, name, hint: (isLead && words?.hint) || '', onPress };
  });
  const headerWords: Partial<Record<NicheKey, string>> = strings.nicheB.ai.headerWord;
  const word = headerWords[preset.niche] ?? nicheLabel(preset.niche).toLowerCase();
  // `leads` cuts here exactly where `isLead` changed above, so compact items have an empty hint.
  return { kicker: plus.forNiche(word), items: all.slice(0, leads), compact: all.slice(leads) };
}
