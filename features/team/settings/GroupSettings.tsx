/*
 * Finds the group for a place and shows its settings, as a screen of its own or inside a pane with
 * its own bar. Whether "More options" is open is kept here, because the form, the pane's bar and
 * the device's step back all need it. When there is no group to show, `NoGroup` takes the form's
 * place.
 */
import { Stack, useFocusEffect } from 'expo-router';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { onStepBack } from '@/device/window/onStepBack';
import { Screen } from '@/kit/page/Screen';
import { PaneBar } from '@/kit/top/PaneBar';
import { SubTop } from '@/kit/top/SubTop';

import { NoGroup } from '../NoGroup';
import { type GroupToolProps, useGroupTool } from '../useGroupTool';
import { GroupForm } from './GroupForm';

export function GroupSettings(place: GroupToolProps) {
  const { title } = useStrings().groupSettings;
  return (
    <>
      <Stack.Screen options={{ title, headerShown: false }} />
      <GroupSettingsView {...place} />
    </>
  );
}

interface GroupSettingsViewProps extends GroupToolProps {
  /** Drawn inside a pane, which `onBack` leaves. */
  embedded?: boolean;
  onBack?: () => void;
  onOpenTopics?: () => void;
}

export function GroupSettingsView({
  embedded = false,
  onBack,
  onOpenTopics,
  ...place
}: GroupSettingsViewProps) {
  const { groupSettings, simpleB } = useStrings();
  const { groups, group, bar } = useGroupTool(place);
  const [more, setMore] = useState(false);
  // While "More options" is open and the screen has focus, a step back closes that view. What
  // `onStepBack` returns serves as the clean-up when `more` changes or focus goes.
  useFocusEffect(useCallback(() => (more ? onStepBack(() => setMore(false)) : undefined), [more]));
  // The key gives another group a new form, so unsaved changes never pass from one group to the
  // next.
  const body = group ? (
    <GroupForm
      key={group.id}
      communityId={place.communityId}
      bar={embedded ? undefined : bar}
      {...{ group, more, setMore, onOpenTopics }}
    />
  ) : (
    <Screen bar={!embedded && <SubTop title={groupSettings.title} {...bar} />}>
      <NoGroup groups={groups} />
    </Screen>
  );
  if (!embedded) return body;
  return (
    <View style={styles.fill}>
      <PaneBar
        title={more ? simpleB.s13.moreOptions : groupSettings.title}
        subtitle={group?.name}
        onBack={more ? () => setMore(false) : onBack}
      />
      {body}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
