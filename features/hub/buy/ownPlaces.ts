import type { ReportType } from '@/contract/consults';
import { dotted } from '@/core/format/dotted';
import { rupees } from '@/core/format/rupees';
import { hubTileOf } from '@/shell/niche/HubPlaceKey';
import type { NichePreset } from '@/shell/niche/NichePreset';
import type { Strings } from '@/strings/Strings';

import type { HubNav } from '../HubNav';
import type { BuyRow, BuySection } from './BuySection';
import { PLACE_MARKS } from './placeMarks';

const OWN_PLACES = ['reports', 'certificates'] as const;
type OwnPlace = (typeof OWN_PLACES)[number];

export const ownPlacesOf = (keys: readonly string[]) => OWN_PLACES.filter((key) => keys.includes(key));

/** At the end where the key is not in the list. */
export function insertAfterKey<Item extends { key: string }>(
  list: readonly Item[],
  item: Item,
  key: string | null,
) {
  const at = list.findIndex((each) => each.key === key);
  return at < 0 ? [...list, item] : [...list.slice(0, at + 1), item, ...list.slice(at + 1)];
}

export interface OwnPlaceSources {
  creator: boolean;
  strings: Strings;
  reportTypes: readonly Pick<
    ReportType,
    'id' | 'title' | 'description' | 'pricePaise' | 'dueHours' | 'archivedAt'
  >[];
  nav: Pick<HubNav, 'ask' | 'catalogue'>;
  openConsult: () => void;
}

/** The reports that a member can order. */
export function reportRows({ creator, strings, reportTypes, nav, openConsult }: OwnPlaceSources): BuyRow[] {
  const { buy } = strings.community;
  return reportTypes
    .filter(({ archivedAt }) => !creator && !archivedAt)
    .map(({ id, title, description, pricePaise, dueHours }) => ({
      ...PLACE_MARKS.reports,
      key: `report:${id}`,
      title: dotted(title, rupees(pricePaise)),
      meta: buy.consult.reportLine(description?.trim() ?? '', dueHours),
      verb: buy.verbs.order,
      onPress: () => nav.ask(openConsult, id),
    }));
}

function ownSection(key: OwnPlace, label: string, sources: OwnPlaceSources): BuySection {
  const { creator, strings, nav, openConsult } = sources;
  const { ownPlace } = strings.nicheB;
  const { verbs } = strings.community.buy;
  const isReports = key === 'reports';
  const open = isReports ? openConsult : nav.catalogue;
  const reports = isReports ? reportRows(sources) : [];
  const words =
    isReports && creator
      ? { title: ownPlace.reportsSetUp, meta: ownPlace.reportsNoneCreator, verb: verbs.new }
      : {
          title: label,
          meta: isReports ? ownPlace.reportsNone : ownPlace.certificatesLine,
          verb: verbs.open,
        };
  const door = { ...PLACE_MARKS[key], ...words, key, chevron: true, onPress: open };
  return {
    ...PLACE_MARKS[key],
    ...(reports.length > 0 ? { rows: reports, count: reports.length } : { rows: [door] }),
    key,
    label,
    line: isReports ? ownPlace.reportsLine : ownPlace.certificatesLine,
    products: false,
    empty: false,
    open,
  };
}

/** The places that only this niche has, each behind the one that its preset names before it. */
export const withOwnPlaces = (
  sections: BuySection[],
  { hubOrder, hubLabels }: Pick<NichePreset, 'hubOrder' | 'hubLabels'>,
  sources: OwnPlaceSources,
) =>
  ownPlacesOf(hubOrder).reduce((list, key) => {
    const neighbour = hubTileOf(hubOrder[hubOrder.indexOf(key) - 1] ?? '');
    const usual = key === 'reports' ? 'consult' : 'learn';
    const label = hubLabels?.[key] ?? sources.strings.nicheB.ownPlace[key];
    const after = list.find((section) => section.key === neighbour)?.key ?? usual;
    return insertAfterKey(list, ownSection(key, label, sources), after);
  }, sections);
