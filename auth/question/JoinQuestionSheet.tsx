import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useErrorText } from '@/core/api/useErrorText';
import type { MyCommunity } from '@/core/communities/MyCommunity';
import { firstName } from '@/core/format/firstName';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { ButtonStack } from '@/kit/buttons/ButtonStack';
import { Chip } from '@/kit/choices/Chip';
import { Logo } from '@/kit/marks/Logo';
import { Note } from '@/kit/cards/Note';
import { Sheet } from '@/kit/sheet/Sheet';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { publicAssetUrl } from '@/media/publicAssetUrl';
import type { NicheQuestion } from '@/shell/niche/memberQuestion';
import { usePreset } from '@/shell/niche/usePreset';

import { useAnswer, useMyAnswers, usePutOff } from './useMyAnswers';

/** New members first see where they are. */
const LOOK_AROUND_MS = 4000;

/** The question of a community's niche, for someone who has just joined it. */
export function JoinQuestionSheet({ community }: { community: MyCommunity }) {
  const question = usePreset(community.niche)?.memberQuestion;
  return question ? <Ask community={community} question={question} /> : null;
}

function Ask({ community, question }: { community: MyCommunity; question: NicheQuestion }) {
  const { c } = useTheme();
  const explain = useErrorText();
  const texts = useStrings().niche.question;
  const { id, name, avatarKey, creatorName } = community;
  const answers = useMyAnswers(id).data?.answers;
  const { isPutOff, putOff } = usePutOff(id);
  const answer = useAnswer(id, question);
  const [picked, setPicked] = useState<string | null>(null);
  const [isTime, setTime] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setTime(true), LOOK_AROUND_MS);
    return () => clearTimeout(timer);
  }, []);
  const isOpen = isTime && isPutOff === false && answers?.every(({ key }) => key !== question.key);
  return (
    <Sheet open={isOpen === true} onClose={putOff} title={question.prompt}>
      <View style={styles.body}>
        <View style={styles.kicker}>
          <Logo name={name} of={community} uri={publicAssetUrl(avatarKey)} size={20} />
          <Text numberOfLines={1} style={[typeStyle('meta'), { color: c.meta }]}>
            {name}
          </Text>
        </View>
        <View role="radiogroup" style={styles.options}>
          {question.options.map(({ value, label }) => (
            <Chip
              key={value}
              variant="radio"
              label={label}
              selected={value === picked}
              onPress={() => setPicked(value)}
            />
          ))}
        </View>
        {answer.error ? (
          <Note tone="red" text={explain(answer.error)} />
        ) : (
          <Note icon="eye-off" tone="meta" text={texts.seen(firstName(creatorName))} />
        )}
        <ButtonStack>
          <Button
            title={texts.save}
            disabled={!picked}
            loading={answer.isPending}
            onPress={() => answer.mutate(picked)}
          />
          <Button variant="quiet" title={texts.later} onPress={putOff} />
        </ButtonStack>
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  body: { gap: 16 },
  kicker: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  options: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
