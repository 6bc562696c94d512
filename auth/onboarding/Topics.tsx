import { type Href, useCanGoBack, useRouter } from 'expo-router';
import { useState } from 'react';
import { View } from 'react-native';

import type { NicheKey } from '@/contract/niche';
import { useStrings } from '@/core/locale/useStrings';
import { INTEREST_NICHES, useInterests } from '@/core/session/useInterests';
import { Button } from '@/kit/buttons/Button';
import { TOPIC_ORDER, TopicTiles } from '@/kit/choices/TopicTiles';

import { AuthHeading } from '../page/AuthHeading';
import { AuthPage } from '../page/AuthPage';

const OFFERED = TOPIC_ORDER.filter((topic) => INTEREST_NICHES.includes(topic));

/** Asks new people what they like. `then` is where they go on to. */
export function Topics({ then }: { then: string }) {
  const router = useRouter();
  const canGoBack = useCanGoBack();
  const { authCalm } = useStrings();
  const [picked, setPicked] = useState(() => useInterests.getState().picked);
  const toggle = (topic: NicheKey) =>
    setPicked((before) =>
      before.includes(topic) ? before.filter((one) => one !== topic) : [...before, topic],
    );
  const goOn = () => {
    void useInterests.getState().set(picked);
    router.replace(then as Href);
  };
  return (
    <AuthPage
      language={false}
      sticky
      {...(canGoBack ? { hero: { back: true } } : { plainTop: true })}
      actions={
        <Button
          tall
          title={authCalm.next}
          disabled={!picked.length}
          hint={authCalm.topicsNeed}
          onPress={goOn}
        />
      }
    >
      <View style={{ gap: 18 }}>
        <AuthHeading
          title={authCalm.topicsTitle}
          accent={authCalm.topicsAccent || undefined}
          purpose={authCalm.topicsLine}
        />
        <TopicTiles kinds={OFFERED} picked={picked} onToggle={toggle} />
      </View>
    </AuthPage>
  );
}
