/*
 * Builds the list of settings as plain data, three labelled sections of rows, each row with its
 * present value as meta and its own press action. The values come from several stores and queries,
 * so a change in one of them builds the list again. Rows open a page through the router, except
 * signing out, which asks the caller for a dialog. What has not loaded yet mostly leaves its meta
 * out rather than holding back the list.
 */
import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';

import type { MyAi } from '@/contract/ai';
import { useDataPrefs } from '@/core/background/dataPrefs';
import { dotted } from '@/core/format/dotted';
import { useLocale } from '@/core/locale/useLocale';
import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { ticketsQuery } from '@/core/queries/me';
import { useAuth } from '@/core/session/useAuth';
import { useLock } from '@/core/session/useLock';
import { aiFlagsOf } from '@/features/posts/ai/aiFlagsOf';
import { useMyAi } from '@/features/posts/ai/useMyAi';
import type { KitTileProps } from '@/kit/cards/KitTile';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { useTextSize } from '@/kit/text/textSize';
import { useThemeStore } from '@/kit/theme/themeStore';
import { toHref } from '@/shell/toHref';

import { maskedPhone } from './phoneMasks';
import { QUICK, useQuickKindsOn } from './quickGroups';

export type SettingsDialog = 'signOut';

export interface SettingsRow {
  /**
   * Rows made by the helper in useWideRows use a key of the texts in `rows`; "signOut" is added by
   * hand and takes its title elsewhere.
   */
  key: string;
  icon: KitIconName;
  tone: KitTileProps['tone'];
  title: string;
  meta?: string;
  danger?: boolean;
  onPress: () => void;
}

export interface SettingsSection {
  label: string;
  rows: SettingsRow[];
}

/**
 * A status missing here counts as open, so a new kind of finished ticket must be added.
 */
const SETTLED: readonly string[] = ['resolved', 'closed'];

/** How many questions to support are still open. */
export function useOpenTickets() {
  // Tickets are not fetched before somebody is signed in; without data the count is 0.
  const enabled = useAuth((auth) => auth.status === 'signedIn');
  const tickets = useQuery({ ...ticketsQuery(), enabled }).data ?? [];
  return tickets.filter(({ status }) => !SETTLED.includes(status)).length;
}

/**
 * A preference that was never set counts as on, as only an explicit false switches it off. With
 * translate false and catchUp unset, the row still reads on.
 */
const offersAi = (ai: MyAi) =>
  aiFlagsOf(ai).enabled && (ai.prefs.translate !== false || ai.prefs.catchUp !== false);

/** All settings with what is set now; `withSignOut` ends them with a row in place of a button. */
export function useWideRows(openDialog: (dialog: SettingsDialog) => void, withSignOut: boolean) {
  const router = useWarmRouter();
  const { me, shell, simpleB } = useStrings();
  const { settings } = me;
  const { appearance } = shell;
  const { rows, sections, on, off } = settings;
  const isHindi = useLocale() === 'hi';
  const preference = useThemeStore((theme) => theme.preference);
  const textSize = useTextSize(({ step }) => step);
  const phone = useAuth((auth) => auth.session?.account.phone);
  const { armed, load } = useLock();
  const ai = useMyAi();
  // Undefined until the preferences are there, and then the row shows no count instead of a false
  // zero.
  const kinds = useQuickKindsOn();
  const { prefs } = useDataPrefs();
  const open = useOpenTickets();
  // Null means that the lock's state is not known yet. It is asked for here, and until it is known
  // the lock row reads off.
  useEffect(() => {
    if (armed === null) void load();
  }, [armed, load]);

  const to = (path: string) => () => router.push(toHref(`/(app)/${path}`));
  // The key also picks the title, so a new row needs a text of the same name in `rows`.
  const row = (
    key: keyof typeof rows,
    icon: KitIconName,
    tone: SettingsRow['tone'],
    path: string,
    meta?: string,
  ): SettingsRow => ({ key, icon, tone, title: rows[key], meta, onPress: to(path) });
  const modes = { light: appearance.light, dark: appearance.dark, system: appearance.auto };

  // The account section has to stay last, because the sign-out row is put at the end of whichever
  // section comes last.
  const all: SettingsSection[] = [
    {
      label: sections.app,
      rows: [
        row(
          'language',
          'globe',
          'blue',
          'language',
          dotted(isHindi ? 'हिंदी' : 'English', prefs.saver && settings.saverOn),
        ),
        row(
          'appearance',
          'palette',
          'violet',
          'appearance',
          simpleB.s14.appearanceMeta(modes[preference], textSize),
        ),
        row(
          'notifications',
          'bell',
          'gold',
          'notification-preferences',
          kinds === undefined ? undefined : settings.kindsOn(kinds, QUICK.length),
        ),
        row('quiet', 'moon', 'violet', 'quiet-hours'),
        row('storage', 'download', 'blue', 'storage'),
      ],
    },
    {
      label: sections.privacy,
      rows: [
        row('privacy', 'shield', 'green', 'privacy', maskedPhone(phone)),
        row('devices', 'devices', 'blue', 'devices'),
        row('lock', 'lock', 'green', 'app-lock', armed ? on : off),
        row('ai', 'ai', 'violet', 'ai-in-zelmora', ai && (offersAi(ai) ? on : off)),
      ],
    },
    {
      label: sections.account,
      rows: [
        row('help', 'help', 'blue', 'help', open > 0 ? shell.settings.helpMetaOpen(open) : undefined),
        { ...row('delete', 'trash', 'red', 'delete-account'), danger: true },
      ],
    },
  ];
  // The arrays are made anew on each render, so this push cannot pile up rows.
  if (withSignOut)
    all.at(-1)?.rows.push({
      key: 'signOut',
      icon: 'logout',
      tone: undefined,
      title: shell.settings.signOut,
      onPress: () => openDialog('signOut'),
    });
  return all;
}
