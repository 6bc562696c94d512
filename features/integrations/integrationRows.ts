import type { BuyerDataShare, IntegrationApp } from '@/contract/administration';
import { shortDateTime } from '@/core/format/shortDate';
import type { KitIconName } from '@/kit/icons/kitIcons';
import type { integrations } from '@/strings/en/integrations';

export const INTEGRATION_APPS = [
  'google_calendar',
  'zoom',
  'google_meet',
  'shiprocket',
  'google_sheets',
  'calendar_invites',
] as const;

/** Their marks are grey: beside the buttons, colours would only compete. */
export const APP_MARKS: Record<string, { icon: KitIconName }> = {
  google_calendar: { icon: 'cal' },
  zoom: { icon: 'video' },
  google_meet: { icon: 'video2' },
  shiprocket: { icon: 'box' },
  google_sheets: { icon: 'file' },
  calendar_invites: { icon: 'cal' },
  google_sheets_names: { icon: 'user' },
};

export const markOf = (key: string): KitIconName =>
  Object.hasOwn(APP_MARKS, key) ? APP_MARKS[key]!.icon : 'link';

export type IntegrationRow = { key: string } & (
  | { type: 'always' | 'soon'; name: string; line: string }
  | { type: 'share'; share: BuyerDataShare }
  | { type: 'shiprocket' }
  | { type: 'app'; app: IntegrationApp }
);

type Words = Pick<
  typeof integrations,
  'apps' | 'signedOut' | 'sheetFailed' | 'sheetSynced' | 'sheetFirst' | 'notConnected' | 'otherMakesLinks'
>;

/** The apps in their order. One that the platform does not offer yet is told as coming. */
export function appRows(
  apps: readonly IntegrationApp[],
  shares: readonly BuyerDataShare[],
  words: Words,
): IntegrationRow[] {
  return INTEGRATION_APPS.flatMap((key): IntegrationRow[] => {
    if (key === 'shiprocket') return [{ key, type: 'shiprocket' }];
    const { name = key, line = '' } = words.apps[key] ?? {};
    const isShare = shares.some(({ app, available }) => app === key && available);
    // Where buyers' addresses go to the calendar, a switch below decides.
    if (key === 'calendar_invites') return isShare ? [] : [{ key, type: 'always', name, line }];
    const app = apps.find(({ kind }) => kind === key);
    return [app ? { key, type: 'app', app } : { key, type: 'soon', name, line }];
  });
}

export const shareRows = (shares: readonly BuyerDataShare[]): IntegrationRow[] =>
  shares
    .filter(({ app, available }) => available && app !== 'shiprocket')
    .map((share) => ({ key: share.app, type: 'share', share }));

/** How an app stands. */
export function appMeta(app: IntegrationApp, all: readonly IntegrationApp[], words: Words) {
  const { kind, status, lastError, lastSyncAt, makesLinks } = app;
  if (status === 'error') return words.signedOut;
  if (kind === 'google_sheets' && status === 'connected') {
    if (lastError === 'sync_failed') return words.sheetFailed;
    return lastSyncAt ? words.sheetSynced(shortDateTime(lastSyncAt)) : words.sheetFirst;
  }
  if (status !== 'connected') return words.notConnected;
  const maker = all.find((each) => each.makesLinks);
  if (kind === 'google_calendar' || makesLinks || !maker) return words.apps[kind]?.line ?? '';
  return words.otherMakesLinks(words.apps[maker.kind]?.name ?? maker.kind);
}
