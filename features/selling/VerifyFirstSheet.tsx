import { useRouter } from 'expo-router';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { Sheet } from '@/kit/sheet/Sheet';

import { useVerifyAsk } from './verifyAsk';

/** A creator who is not verified cannot sell yet: says so, and leads to the verification. */
export function VerifyFirstSheet() {
  const { open, saved, priceKept, close } = useVerifyAsk();
  const strings = useStrings().forms.verifySheet;
  const router = useRouter();
  const verify = () => {
    close();
    router.push('/verification');
  };
  const line = saved ? strings.savedLine : strings.line;
  return (
    <Sheet
      canvas
      open={open}
      onClose={close}
      title={strings.title}
      subtitle={priceKept ? `${line} ${strings.priceKept}` : line}
    >
      <ButtonStack style={{ gap: 10, marginTop: 4 }}>
        <Button title={strings.verifyNow} onPress={verify} />
        <Button title={strings.later} variant="secondary" onPress={close} />
      </ButtonStack>
    </Sheet>
  );
}
