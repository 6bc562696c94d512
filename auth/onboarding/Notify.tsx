import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { holdPushPrompt } from '@/core/push/pushPrompt';
import { registerForPush } from '@/core/push/registerForPush';
import { keepNightsQuiet } from '@/core/queries/quietHours';
import { useMutation } from '@/core/writes/useMutation';
import type { RowItem } from '@/kit/design/RowItem';
import { Screen } from '@/kit/page/Screen';
import { goBack } from '@/shell/goBack';
import { useRouterHere } from '@/shell/useRouterHere';

import {
  Auth30ActionBar as TurnOnAlerts,
  Auth30Block5 as QuietHours,
  Auth30Empty as WhyAlerts,
  Auth30Header as SkipHeader,
  Auth30Section1 as SampleAlerts,
} from './Auth30';

/** Asks for notifications, and keeps the nights free of them. */
export function Notify() {
  const router = useRouterHere();
  const texts = useStrings().convNotifs.auth30;
  const leave = () => goBack(router);
  const turnOn = useMutation({
    mutationFn: () => {
      void keepNightsQuiet();
      return registerForPush();
    },
    networkMode: 'always',
    onSuccess: leave,
  });
  const later = () => {
    void holdPushPrompt();
    leave();
  };
  const samples: RowItem[] = [
    { key: 'reply', ...texts.sampleReply, lead: { k: 'photo', name: texts.sampleReply.who } },
    { key: 'trip', ...texts.sampleTrip, lead: { k: 'tile', icon: 'ticket', tone: 'orange' } },
    { key: 'refund', ...texts.sampleRefund, lead: { k: 'io', dir: 'in' } },
  ];
  return (
    <Screen
      bar={<SkipHeader onHeaderAction={later} />}
      footer={<TurnOnAlerts onTurnOnNotifications={() => turnOn.mutate()} onNotNow={later} />}
    >
      <View style={{ paddingTop: 14 }}>
        <WhyAlerts />
        <SampleAlerts whatYouDGetTitle={texts.whatYouGet} whatYouDGet={samples} />
        <QuietHours mPart1={texts.nightFrom} mPart2={texts.nightUntil} />
      </View>
    </Screen>
  );
}
