/*
 * Lets a person choose which channels bring which alerts, in two views of one component. Without a
 * type it shows quick switches, a way to the quiet hours and the types grouped by audience and
 * area; with a type it shows that one alone. The views read the same preferences query, and a
 * change goes back through one setChannels(type, channels) call, where null in place of a list
 * asks for the default. No copy of the channels is kept here, so what is drawn follows the query.
 * Notes above the list tell of denied phone alerts and a missing email.
 */
import { useQuery } from '@tanstack/react-query';
import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback, useEffect, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import type { NotificationPreference } from '@/contract/preferences';
import { useStrings } from '@/core/locale/useStrings';
import { FirstPaint } from '@/core/paint/FirstPaint';
import { notificationPreferencesQuery, useSetChannels } from '@/core/queries/preferences';
import { useAuth } from '@/core/session/useAuth';
import { onAppState } from '@/device/appState';
import { notificationPermission } from '@/device/notifications';
import { openAppSettings } from '@/device/links/openAppSettings';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { KitTile } from '@/kit/cards/KitTile';
import { Note } from '@/kit/cards/Note';
import { Toggle } from '@/kit/choices/Toggle';
import { ToolChips } from '@/kit/choices/ToolChips';
import { showToast } from '@/kit/dialogs/showToast';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { SwitchFormRow } from '@/kit/fields/SwitchFormRow';
import { KitIcon } from '@/kit/icons/KitIcon';
import { PurposeLine } from '@/kit/page/PurposeLine';
import { Screen } from '@/kit/page/Screen';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { Stack } from '@/kit/page/Stack';
import { Hair } from '@/kit/rows/Hair';
import { Row } from '@/kit/rows/Row';
import { ListState } from '@/kit/states/ListState';
import { SkeletonList } from '@/kit/states/SkeletonList';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useAccountTheme } from '@/kit/theme/useCommunityTheme';
import { useTheme } from '@/kit/theme/useTheme';
import { SubTop } from '@/kit/top/SubTop';
import { isQuickOn, preferencesOf, type QuickKey } from '@/features/me/settings/quickGroups';
import { maskedPhone } from '@/features/me/settings/phoneMasks';
import { SubPageSkeleton } from '@/shell/skeletons/SubPageSkeleton';
import { toHref } from '@/shell/toHref';

import { useMyQuietHours } from '../quiet/quietReads';
import { inTheirZone } from '../quiet/quietZone';
import { shortClock } from '../quiet/shortClock';
import { useBackTo } from '../quiet/useBackTo';
import { MeSet04Form as AlertSwitches } from '../designs/MeSet04';
import { Notif12Note as MoneyAlwaysNote } from '../designs/Notif12';
import { areasOf, withChannel } from './areasOf';

/**
 * The order here is the order on the page: member types come before creator types.
 */
const PREF_AUDIENCES = ['member', 'creator'] as const;
/**
 * The chips are drawn in this order, and the type of a channel in OneType is derived from this
 * list, so a misspelt channel there fails to compile.
 */
const PREF_CHANNELS = ['push', 'email', 'whatsapp', 'sms'] as const;

/** The phone may have been told to stay silent since the page was last seen. */
function usePushDenied() {
  // Starts as false so that the red note doesn't flash before the first answer. A look that fails
  // leaves the last answer standing.
  const [isDenied, setDenied] = useState(false);
  // The empty dependency list keeps this the same function between renders; a new one each time
  // would make both effects below run again after every render. The braces matter too: an effect
  // takes what is returned as its clean-up, and a promise is not one.
  const look = useCallback(() => {
    notificationPermission().then(
      (permission) => setDenied(permission === 'denied'),
      () => undefined,
    );
  }, []);
  // Asks again each time the page gains focus, not just on mount, since a page can stay mounted
  // beneath another one.
  useFocusEffect(look);
  // Whoever comes back from the phone's settings may have changed it there.
  useEffect(() => onAppState((state) => state === 'active' && look()), [look]);
  // A browser's own alerts are no part of this app, so none are missing there.
  return isDenied && Platform.OS !== 'web';
}

interface NotificationPreferencesProps {
  /** Shows one type alone. */
  type?: string;
}

function NotificationPreferencesBody({ type }: NotificationPreferencesProps) {
  useAccountTheme();
  const router = useRouter();
  const { common, prefs: words } = useStrings();
  const back = useBackTo(type ? '/notification-preferences' : '/');
  const query = useQuery(notificationPreferencesQuery());
  const quiet = useMyQuietHours().data;
  // Three cases: hours give their window, null means switched off, and undefined (not loaded, or
  // failed) gives no line at all rather than a wrong "off".
  const quietLine = quiet
    ? inTheirZone(words.quietFrom(shortClock(quiet.start), shortClock(quiet.end)), quiet, { common })
    : quiet === null
      ? words.quietOff
      : undefined;
  const isDenied = usePushDenied();
  // Shared by every control on the page. A list replaces the channels of one type as a whole, so
  // callers start from the present list and change one entry.
  const setChannels = useSetChannels((error) => showToast(error as Error, { tone: 'failed' }));
  const all = query.data ?? [];
  // Stays undefined while the query loads and for a type that is not in the list; title and
  // purpose then fall back to the general words.
  const one = type ? all.find((each) => each.type === type) : undefined;
  const hasEmail = useAuth(({ session }) => !!session?.account.email);
  // The note matters just where an email would come whatever the person chooses. Before the data
  // arrives the list is empty, and some() on an empty list is false, so nothing shows too early.
  const missesEmail = !hasEmail && (one ? [one] : all).some(({ alwaysOn }) => alwaysOn.includes('email'));
  return (
    <Screen style={{ paddingTop: 10 }} bar={<SubTop title={one?.label ?? words.title} onBack={back} />}>
      <PurposeLine text={one?.description ?? words.purpose} />
      <Stack>
        {isDenied ? (
          <Note
            kitIcon="bell"
            tone="red"
            title={words.denied}
            text={words.deniedBody}
            action={
              <Button variant="mini" title={words.openSettings} onPress={() => void openAppSettings()} />
            }
          />
        ) : null}
        {missesEmail ? (
          <Note
            kitIcon="info"
            text={words.noEmail}
            action={
              <Button
                variant="mini"
                title={words.addEmail}
                onPress={() => router.push(toHref('/(app)/profile'))}
              />
            }
          />
        ) : null}
        {query.data ? null : (
          <ListState query={query} skeleton={<SkeletonList variant="row" count={6} />} empty={null} />
        )}
        {one ? <OneType preference={one} onChange={setChannels} /> : null}
        {type || !query.data ? null : <QuickSwitches preferences={query.data} onChange={setChannels} />}
        {type ? null : (
          <Card kind="list">
            <Row
              chevron
              leading={<KitTile icon="moon" tone="violet" />}
              title={words.quiet}
              meta={quietLine}
              onPress={() => router.push(toHref('/quiet-hours'))}
            />
          </Card>
        )}
        {type
          ? null
          : PREF_AUDIENCES.flatMap((audience) => {
              const theirs = all.filter((each) => each.audience === audience);
              // An audience without types adds nothing, so no heading stands over an empty card.
              if (theirs.length === 0) return [];
              // flatMap puts the pieces of both audiences into one list of children, so the keys
              // must differ across audiences too: "creator" for the label and "creator areas" for
              // the card.
              return [
                <SectionLabel key={audience} text={words.audiences[audience]} />,
                audience === 'creator' ? (
                  <Note key="always" kitIcon="shield" title={words.alwaysOn} text={words.alwaysOnHint} />
                ) : null,
                <Card key={`${audience} areas`} kind="list" divided>
                  {areasOf(theirs).map(([area, inArea]) => (
                    <Area key={area} area={area} preferences={inArea} onChange={setChannels} />
                  ))}
                </Card>,
              ];
            })}
      </Stack>
    </Screen>
  );
}

interface QuickSwitchesProps {
  preferences: readonly NotificationPreference[];
  onChange: SetChannels;
}

/** The kinds as people think of them: each switch is for all phone alerts of its kind. */
function QuickSwitches({ preferences, onChange }: QuickSwitchesProps) {
  // Takes the key first and gives back the handler for that switch. Just push is touched: a type
  // with ['email'] becomes ['email', 'push'] when switched on and ['email'] again when switched
  // off. One call goes out for each type of the kind.
  const toggle = (key: QuickKey) => (on: boolean) =>
    preferencesOf(preferences, key).forEach(({ type, channels }) =>
      onChange(type, withChannel(channels, 'push', on)),
    );
  const isOn = (key: QuickKey) => isQuickOn(preferences, key);
  return (
    <AlertSwitches
      messagesAndRepliesOn={isOn('messages')}
      onToggleMessagesAndReplies={toggle('messages')}
      newPostsOn={isOn('posts')}
      onToggleNewPosts={toggle('posts')}
      ordersAndPaymentsOn={isOn('money')}
      onToggleOrdersAndPayments={toggle('money')}
      eventsAndRemindersOn={isOn('reminders')}
      onToggleEventsAndReminders={toggle('reminders')}
    />
  );
}

/** One type of alert: what always comes, and where the rest goes to. */
function OneType({ preference, onChange }: ChannelsProps) {
  const { convNotifs, prefs } = useStrings();
  const words = convNotifs.notif12;
  // Undefined without a session, hence the ?. wherever it is read below.
  const account = useAuth(({ session }) => session?.account);
  const { type, channels, alwaysOn, customised } = preference;
  // alwaysOn is asked first, so a channel in both lists gets the lock and no switch. Otherwise the
  // switch shows whether channels has it, and a change sends the whole list with that one entry
  // added or removed. A null value, such as a missing email, is turned into undefined for the row.
  const row = (channel: (typeof PREF_CHANNELS)[number], label: string, value?: string | null) =>
    alwaysOn.includes(channel) ? (
      <FormRow
        chevron={false}
        label={label}
        value={value ?? undefined}
        hint={words.helpAlwaysOnFor}
        trailing={<Lock />}
      />
    ) : (
      <SwitchFormRow
        label={label}
        value={value ?? undefined}
        on={channels.includes(channel)}
        onToggle={(on) => onChange(type, withChannel(channels, channel, on))}
      />
    );
  return (
    <>
      <FormCard>
        <FormRow
          chevron={false}
          label={words.labelInTheApp}
          value={words.valueAlwaysOn}
          trailing={<Lock />}
        />
        {row('push', prefs.allPush)}
        {row('email', words.labelEmail, account?.email)}
        {row('whatsapp', words.labelWhatsApp, maskedPhone(account?.phone))}
        {row('sms', words.labelSMS, words.valueOnlyIfWhatsApp)}
      </FormCard>
      {alwaysOn.length > 0 ? <MoneyAlwaysNote /> : null}
      {customised ? (
        <Button variant="secondary" title={words.actionResetToDefault} onPress={() => onChange(type, null)} />
      ) : null}
    </>
  );
}

/**
 * A component and not a shared element, because the colour comes from a hook. OneType above may
 * use it, as that runs at render time, when the whole module has loaded.
 */
const Lock = () => <KitIcon name="lock" size="s" color={useTheme().c.ink3} />;

/** Which alerts reach the person, and how. */
export const NotificationPreferences = (props: NotificationPreferencesProps) => (
  <FirstPaint name="notification-preferences" skeleton={<SubPageSkeleton />}>
    <NotificationPreferencesBody {...props} />
  </FirstPaint>
);

/**
 * Taken from the hook itself, so a change to its signature shows up as a type error in the
 * components here that pass it on.
 */
type SetChannels = ReturnType<typeof useSetChannels>;

interface AreaProps {
  area: string;
  preferences: readonly NotificationPreference[];
  onChange: SetChannels;
}

/**
 * One area of types with a push switch for the lot, then each type with its own chips. Pressing a
 * type opens this same page with that type alone.
 */
function Area({ area, preferences, onChange }: AreaProps) {
  const { c } = useTheme();
  const router = useRouter();
  const words = useStrings().prefs;
  // The area is the part of a type before its first dot, so "payout.failed" falls under "payout".
  // The cast allows a look-up by any string; an area without a translation shows its raw name.
  const name = (words.areas as Record<string, string | undefined>)[area] ?? area;
  // On just when every type in the area has push: with two of three the switch is off, and turning
  // it on fills in the third. areasOf makes no empty groups, so every() never answers true for an
  // area without types.
  const hasPush = preferences.every(({ channels }) => channels.includes('push'));
  // Types that already have push are sent as well; withChannel builds the list through a Set, so
  // push isn't doubled.
  const setAll = (on: boolean) =>
    preferences.forEach(({ type, channels }) => onChange(type, withChannel(channels, 'push', on)));
  return (
    <View style={styles.area}>
      <View style={styles.head}>
        <Text role="heading" style={[typeStyle('row'), styles.fill, { color: c.ink }]}>
          {name}
        </Text>
        <Text style={[typeStyle('meta'), { color: c.meta }]}>{words.allPush}</Text>
        <Toggle value={hasPush} onValueChange={setAll} accessibilityLabel={`${name}: ${words.allPush}`} />
      </View>
      {preferences.map((preference) => (
        <View key={preference.type} style={styles.type}>
          <Hair />
          <Row
            wrap
            style={styles.flat}
            title={preference.label}
            meta={preference.description}
            onPress={() =>
              router.push(toHref(`/notification-preferences?type=${encodeURIComponent(preference.type)}`))
            }
          />
          <Channels preference={preference} onChange={onChange} />
        </View>
      ))}
    </View>
  );
}

/**
 * Shared by OneType and Channels, which offer the same choices as full rows and as compact chips.
 */
interface ChannelsProps {
  preference: NotificationPreference;
  onChange: SetChannels;
}

function Channels({ preference, onChange }: ChannelsProps) {
  const { c } = useTheme();
  const words = useStrings().prefs;
  // A type is encoded in the link to its own page, but goes to onChange as it is.
  const { type, channels, alwaysOn, customised } = preference;
  // A channel may stand in alwaysOn without being in channels, so both are asked. A pick sends the
  // opposite of this answer: with ['push'], picking email gives ['push', 'email'], and picking it
  // again gives ['push'].
  const isOn = (channel: string) => alwaysOn.includes(channel) || channels.includes(channel);
  return (
    <View style={styles.channels}>
      {alwaysOn.includes('email') ? (
        <Text style={[typeStyle('meta'), { color: c.meta }]}>{words.alwaysOnRow}</Text>
      ) : null}
      <ToolChips
        options={PREF_CHANNELS.map((key) => ({
          key,
          label: words.channels[key],
          locked: alwaysOn.includes(key),
        }))}
        isOn={isOn}
        onPick={(channel) => onChange(type, withChannel(channels, channel, !isOn(channel)))}
      />
      {customised ? (
        <View style={styles.reset}>
          <Button variant="mini" title={words.reset} onPress={() => onChange(type, null)} />
        </View>
      ) : null}
    </View>
  );
}

/**
 * The area already insets its content by 16 and 12, so flat sets the padding of the rows inside to
 * zero. With minWidth 0 a long heading can shrink instead of pushing the switch out.
 */
const styles = StyleSheet.create({
  area: { paddingHorizontal: 16, paddingVertical: 12, gap: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  fill: { flex: 1, minWidth: 0 },
  type: { gap: 10 },
  flat: { paddingHorizontal: 0, paddingVertical: 0 },
  channels: { gap: 10 },
  reset: { flexDirection: 'row' },
});
