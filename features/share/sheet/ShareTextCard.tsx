/*
 * Shows the message that goes with a link and lets the person change or copy it. For reading, the
 * text is split around its link so that the link can be coloured; a press swaps it for an input.
 * Edits go straight to the draft of useShareText, so the app buttons send them too.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { copyText } from '@/device/links/clipboard';
import { Button } from '@/kit/buttons/Button';
import { Card } from '@/kit/cards/Card';
import { Hair } from '@/kit/rows/Hair';
import { Press } from '@/kit/press/Press';
import { ScaledTextInput } from '@/kit/text/ScaledTextInput';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { useTheme } from '@/kit/theme/useTheme';
import { linkParts, withShareLink } from '@/media/sharing/withShareLink';

import type { ShareTextDraft } from './useShareText';

interface ShareTextCardProps {
  share: ShareTextDraft;
  onCopied: (text: string) => void;
}

const LINES = 5;

/** The message that goes with the picture: to be read, changed and copied. */
export function ShareTextCard({ share, onCopied }: ShareTextCardProps) {
  const { c } = useTheme();
  const texts = useStrings().shareTextNL;
  // Tells only which view is drawn. Leaving the field ends the editing but keeps the words, which
  // live in the draft.
  const [isEditing, setEditing] = useState(false);
  const { shown, url, setEdited } = share;
  // Without parts there is no link to colour, so the input stays even when nobody is editing. It
  // then takes no focus by itself, which would bring up the keyboard unasked.
  const parts = linkParts(shown, url);
  const words = [typeStyle('meta'), { color: c.ink }];
  // Copies by way of withShareLink, as the sending does, so the copied text can differ from what
  // is shown. onCopied runs only if the clipboard took it.
  const copy = async () => {
    if (await copyText(withShareLink(shown, url))) onCopied(texts.copied);
  };
  return (
    <Card kind="bare">
      <View style={styles.head}>
        <View style={styles.titles}>
          <Text numberOfLines={1} style={[typeStyle('itemStrong'), { color: c.ink }]}>
            {texts.cardTitle}
          </Text>
          <Text numberOfLines={2} style={[typeStyle('metaTight'), { color: c.meta }]}>
            {texts.cardHint}
          </Text>
        </View>
        <Button title={texts.copy} variant="mini" full={false} onPress={copy} />
      </View>
      <Hair />
      {isEditing || !parts ? (
        <ScaledTextInput
          multiline
          autoFocus={isEditing}
          aria-label={texts.cardTitle}
          value={shown}
          onChangeText={setEdited}
          onBlur={() => setEditing(false)}
          style={[words, styles.text, styles.field]}
        />
      ) : (
        <ScrollView style={styles.tall} nestedScrollEnabled>
          <Press
            feel="wide"
            role="button"
            aria-label={texts.cardTitle}
            onPress={() => setEditing(true)}
            style={styles.text}
          >
            <Text style={words}>
              {parts[0]}
              <Text style={{ color: c.primaryStrong }}>{parts[1]}</Text>
              {parts[2]}
            </Text>
          </Press>
        </ScrollView>
      )}
    </Card>
  );
}

const INNER = 12;
/**
 * Five lines of 18 and two paddings of 12 make 114. The text for reading may be lower than that,
 * while the field has this height from the start.
 */
const height = LINES * 18 + 2 * INNER;
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14 },
  titles: { flex: 1, gap: 1 },
  text: { paddingHorizontal: 14, paddingVertical: INNER },
  tall: { maxHeight: height },
  field: { height, textAlignVertical: 'top' },
});
