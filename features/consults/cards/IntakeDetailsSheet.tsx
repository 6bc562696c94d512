import { View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Sheet } from '@/kit/sheet/Sheet';

import { AnswerItems } from './AnswerItems';
import { AnswersMissing } from './IntakeAnswersCard';
import { useIntakeAnswer } from './useIntakeAnswer';

interface IntakeDetailsSheetProps {
  open: boolean;
  communityId: string;
  answerId: string;
  /** The member's. */
  name: string;
  onClose: () => void;
}

/** Everything that a member shared. */
export function IntakeDetailsSheet({ open, communityId, answerId, name, onClose }: IntakeDetailsSheetProps) {
  const {
    consult,
    nicheA: { consultManage },
  } = useStrings();
  const { data, isError } = useIntakeAnswer(communityId, answerId);
  return (
    <Sheet
      open={open}
      onClose={onClose}
      title={consultManage.whatShared(name)}
      subtitle={consultManage.sharedLogged}
      footer={<Button variant="secondary" title={consult.done} onPress={onClose} />}
    >
      <View style={{ minHeight: 80 }}>
        {data ? <AnswerItems items={data.items} /> : isError ? <AnswersMissing /> : null}
      </View>
    </Sheet>
  );
}
