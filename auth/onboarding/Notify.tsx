import { useRouter } from 'expo-router';
import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { holdPushPrompt } from '@/core/push/pushPrompt';
import { registerForPush } from '@/core/push/registerForPush';
import { keepNightsQuiet } from '@/core/queries/quietHours';
import type { RowItem } from '@/kit/design/RowItem';
import { Screen } from '@/kit/page/Screen';
import { goBack } from '@/shell/goBack';

import { Auth30ActionBar, Auth30Block5, Auth30Empty, Auth30Header, Auth30Section1 } from './Auth30';

/** Asks for notifications, and keeps the nights free of them. */
export function Notify() {
  const router = useRouter();
  const texts = useStrings().convNotifs.auth30;
  const leave = () => goBack(router);
  const turnOn = () => {
    void registerForPush();
    void keepNightsQuiet();
    leave();
  };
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
      bar={<Auth30Header onHeaderAction={later} />}
      footer={<Auth30ActionBar onTurnOnNotifications={turnOn} onNotNow={later} />}
    >
      <View style={{ paddingTop: 14 }}>
        <Auth30Empty />
        <Auth30Section1 whatYouDGetTitle={texts.whatYouGet} whatYouDGet={samples} />
        <Auth30Block5 mPart1={texts.nightFrom} mPart2={texts.nightUntil} />
      </View>
    </Screen>
  );
}
