import { useState } from 'react';
import { View } from 'react-native';

import { useErrorText } from '@/core/api/useErrorText';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ToolFormInput } from '@/kit/fields/ToolFormInput';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';

import { useCourierSignIn } from './useConnections';

/** Signs in to the courier's account. */
export function ShiprocketSheet({ communityId, onClose }: { communityId: string; onClose: () => void }) {
  const words = useStrings().integrations.shiprocket;
  const explain = useErrorText();
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');
  const [pickupLocation, setPickup] = useState('');
  const [isMissing, setMissing] = useState(false);
  const signIn = useCourierSignIn(communityId, onClose);
  function submit() {
    const isWhole = Boolean(email.trim() && password && pickupLocation.trim());
    setMissing(!isWhole);
    if (isWhole) signIn.mutate({ email, password, pickupLocation });
  }
  const problem = isMissing ? words.missing : signIn.error ? explain(signIn.error) : null;
  return (
    <Sheet open title={words.title} subtitle={words.body} onClose={onClose}>
      <View style={{ gap: 12 }}>
        <ToolFormInput
          aria-label={words.email}
          placeholder={words.email}
          inputMode="email"
          autoCapitalize="none"
          autoCorrect={false}
          value={email}
          onChangeText={setEmail}
        />
        <ToolFormInput
          aria-label={words.password}
          placeholder={words.password}
          secureTextEntry
          autoCapitalize="none"
          value={password}
          onChangeText={setPassword}
        />
        <ToolFormInput
          aria-label={words.pickup}
          placeholder={words.pickup}
          value={pickupLocation}
          onChangeText={setPickup}
        />
        {problem ? (
          <Text role="alert" variant="caption" tone="danger">
            {problem}
          </Text>
        ) : null}
        <Button title={words.title} loading={signIn.isPending} onPress={submit} />
      </View>
    </Sheet>
  );
}
