/*
 * Shows a note that counts the open questions and leads to the page where they are answered. The
 * gate hook supplies the form from the community, the owners and the optional order. One button
 * pushes the route that answerHref builds from that form's id, and the other hides the note
 * through local state.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { IntakeOwner } from '@/contract/intake';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Note } from '@/kit/cards/Note';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';

import { answerHref } from './answerHref';
import { useIntakeGate } from './useIntakeGate';

interface IntakePromptProps {
  communityId: string | null | undefined;
  owners: readonly IntakeOwner[];
  /** The order of goods, or the call, that the answers are for. */
  orderId?: string;
}

/** Invites the member to answer the questions that are still open; nothing when there are none. */
export function IntakePrompt({ communityId, owners, orderId }: IntakePromptProps) {
  const { c } = useTheme();
  const texts = useStrings().intake.prompt;
  const router = useRouter();
  const { afterForm, next } = useIntakeGate(communityId, owners, orderId);
  // Held only in this component, so the note is back once the component is mounted anew.
  const [later, setLater] = useState(false);
  const form = afterForm ?? next;
  // The route needs a community id, so the note is also hidden without one. The hooks all stand
  // above this return, because React needs the same hooks on each render.
  if (!form || !communityId || later) return null;
  return (
    <Note icon="clipboard" title={texts.title(form.fields.length)}>
      <View>
        <Text style={[typeStyle('meta'), { color: c.ink2 }]}>{texts.body}</Text>
        <View style={styles.buttons}>
          <Button
            variant="mini"
            miniTone="p"
            title={texts.answer}
            onPress={() => router.push(answerHref(communityId, form.id, { skip: true, orderId }))}
          />
          <Button variant="mini" title={texts.later} onPress={() => setLater(true)} />
        </View>
      </View>
    </Note>
  );
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 10 },
});
