/*
 * Lists the devices the account is signed in on and lets the person end one sign-in or all the
 * others. One query feeds the whole page: its length decides the count, the full mark and whether
 * signing out the others is offered, and each device is turned into a plain row for the list. Both
 * ways of signing out go to the server and then mark that query stale, so rows disappear by being
 * read again, not by a local edit.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';

import type { SignedInDevice } from '@/contract/devices';
import { answerOf } from '@/core/api/answerOf';
import { api } from '@/core/api/api';
import { typedKey } from '@/core/cache/typedKey';
import { useDay } from '@/core/clock/useTimely';
import { chatTime } from '@/core/format/chatTime';
import { useStrings } from '@/core/locale/useStrings';
import { useMutation } from '@/core/writes/useMutation';
import { showToast } from '@/kit/dialogs/showToast';
import { Blocks } from '@/kit/page/Blocks';
import { Screen } from '@/kit/page/Screen';
import { ListState } from '@/kit/states/ListState';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { goBack } from '@/shell/goBack';

import { COURSE_DEVICES, deviceKind } from '../settings/clockWords';
import {
  MeSet07Block5 as SignOutOfOthers,
  MeSet07Block6 as SignOutNote,
  MeSet07Card as SignedInOn,
  MeSet07Card2 as DeviceRows,
  MeSet07Card3 as SignInElsewhere,
  MeSet07Header as DevicesHeader,
  MeSet07Purpose as DeviceLimit,
} from './MeSet07';

/**
 * Shared by the query and the invalidation below; they must use the same key or the list would not
 * refresh after a sign-out.
 */
const devicesKey = typedKey('me', 'devices');

const TILES = {
  phone: { k: 'tile', icon: 'mobile', tone: 'blue' },
  browser: { k: 'tile', icon: 'globe', tone: 'green' },
} as const;

/** Where the person is signed in, and the way to end that. */
export function Devices() {
  useAccountTheme();
  const router = useRouter();
  const client = useQueryClient();
  const { devices: words } = useStrings().me;
  // Reads again on each mount, even when the cache is fresh, since sign-ins elsewhere change this
  // list.
  const query = useQuery({
    queryKey: devicesKey,
    queryFn: async () => (await answerOf(api.GET('/v1/me/devices'))).devices,
    refetchOnMount: 'always',
  });
  // Spread into both mutations. The refresh runs after a failure too, because the list on screen
  // may then be out of date.
  const after = {
    onError: (error: Error) => showToast(error, { tone: 'failed' }),
    onSettled: () => client.invalidateQueries({ queryKey: devicesKey }),
  };
  const signOut = useMutation({
    mutationFn: (id: string) => answerOf(api.DELETE('/v1/me/devices/{id}', { params: { path: { id } } })),
    ...after,
  });
  // keepCurrent is sent along with everywhere, so the request asks for this device to stay signed
  // in.
  const signOutOthers = useMutation({
    mutationFn: () =>
      answerOf(api.POST('/v1/auth/logout', { body: { everywhere: true, keepCurrent: true } })),
    ...after,
    onSuccess: () => showToast(words.othersOut, { icon: 'check', tone: 'done' }),
  });
  // Missing data becomes an empty list, which hands loading and failure to ListState.
  const devices = query.data ?? [];
  const now = useDay();
  // The current device is named by its kind; another one by its model, or by its kind when the
  // model is missing.
  const nameOf = ({ platform, model, current }: SignedInDevice) => {
    const kind = deviceKind(platform);
    return current ? words.here[kind] : (model ?? words.kinds[kind]);
  };
  // The model appears here only for the current device, as the others carry it in their name.
  // Empty parts drop out: a current device with model M1 and no version reads "M1 · " and then the
  // words for now.
  const metaOf = ({ model, osVersion, seenAt, current }: SignedInDevice) =>
    [current && model, osVersion, current ? words.now : words.seen(chatTime(seenAt, undefined, now))]
      .filter(Boolean)
      .join(' · ');
  return (
    <Screen
      style={{ paddingTop: 10 }}
      bar={<DevicesHeader subPart={words.part} onBack={() => goBack(router, '/(app)/(tabs)/me')} />}
    >
      <DeviceLimit purposePart={String(COURSE_DEVICES)} />
      {devices.length === 0 ? (
        <ListState query={query} />
      ) : (
        <Blocks>
          <SignedInOn
            hPart={words.count(devices.length, COURSE_DEVICES)}
            isFull={devices.length >= COURSE_DEVICES}
          />
          <DeviceRows
            rows1={devices.map((device) => ({
              key: device.id,
              text: nameOf(device),
              meta: metaOf(device),
              lead: TILES[deviceKind(device.platform)],
              ...(device.current
                ? { ends: [{ k: 'tag-green', text: words.thisOne }] }
                : { action: { label: words.signOut } }),
            }))}
            onAction={({ key }) => key && signOut.mutate(key)}
          />
          {devices.length > 1 ? (
            <SignOutOfOthers
              onSignOutOfAllOtherDevices={() => signOutOthers.mutate()}
              buttons={{ onSignOutOfAllOtherDevices: { loading: signOutOthers.isPending } }}
            />
          ) : null}
          {devices.length > 1 ? <SignOutNote /> : null}
          <SignInElsewhere onRowRow1={() => router.push('/(app)/qr-login/scan')} />
        </Blocks>
      )}
    </Screen>
  );
}
