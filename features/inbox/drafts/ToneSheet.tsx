/*
 * Lets the creator pick a tone and a language for a draft and have it written again. The sheet
 * keeps no choice itself: the selected values come in as props, each press goes straight to the
 * caller, and the caller's next render moves the mark. Writing again is a separate step in the
 * footer.
 */
import { StyleSheet, View } from 'react-native';

import type { DraftLanguage, DraftTone } from '@/contract/replyDrafts';
import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { Chip } from '@/kit/choices/Chip';
import { ChipRow } from '@/kit/choices/ChipRow';
import { ChooseOne } from '@/kit/choices/ChooseOne';
import { Option } from '@/kit/choices/Option';
import { ModalWindow } from '@/kit/dialogs/ModalWindow';
import { SectionLabel } from '@/kit/page/SectionLabel';
import { BottomSheet } from '@/kit/sheet/BottomSheet';
import { SheetSub } from '@/kit/sheet/SheetSub';
import { SheetTitle } from '@/kit/sheet/SheetTitle';

interface ToneSheetProps {
  /**
   * Fills the label of the 'same' choice, which names the member whose language is meant.
   */
  memberFirst: string;
  tone: DraftTone;
  language: DraftLanguage;
  /**
   * Called on each press, before anything is written, so a choice stays with the caller even if
   * the sheet is then closed.
   */
  onTone: (key: DraftTone) => void;
  onLanguage: (key: DraftLanguage) => void;
  /**
   * Takes no arguments, because the caller already holds the tone and language from the two
   * callbacks above.
   */
  onWrite: () => void;
  onClose: () => void;
}

export function ToneSheet({
  memberFirst,
  tone,
  language,
  onTone,
  onLanguage,
  onWrite,
  onClose,
}: ToneSheetProps) {
  const { aiReply, common } = useStrings();
  // Key, title and explanation of each option. With "as const" the keys keep their literal types,
  // so onTone accepts them as DraftTone; as plain strings they would not compile.
  const tones = [
    ['like_me', aiReply.toneLikeMe, aiReply.toneLikeMeMeta],
    ['warmer', aiReply.toneWarmer, aiReply.toneWarmerMeta],
    ['shorter', aiReply.toneShorter, aiReply.toneShorterMeta],
  ] as const;
  // Pairs of key and label. The key goes to onLanguage and is compared with the selected language,
  // while the label is only shown.
  const languages = [
    ['same', aiReply.langSame(memberFirst)],
    ['en', aiReply.langEn],
    ['hi', aiReply.langHi],
    ['hinglish', aiReply.langHinglish],
  ] as const;
  // The window is open for as long as this component is mounted, so the caller shows and hides it
  // by rendering it or not. Buttons inside the sheet use the leave function that BottomSheet hands
  // them instead of calling onClose themselves.
  return (
    <ModalWindow open label={aiReply.toneTitle} onClose={onClose}>
      <BottomSheet
        padded
        closeLabel={common.cancel}
        onClose={onClose}
        footer={(leave) => (
          <View style={styles.foot}>
            <Button
              kitIcon="refresh"
              title={aiReply.writeAgain}
              onPress={() => {
                // The request is handed to the caller first, and only then is the sheet asked to
                // go.
                onWrite();
                leave();
              }}
            />
          </View>
        )}
      >
        {(leave) => (
          <>
            <SheetTitle title={aiReply.toneTitle} onClose={leave} />
            <SheetSub text={aiReply.toneSub} />
            <View style={styles.choices}>
              <ChooseOne>
                {tones.map(([key, title, meta]) => (
                  <Option key={key} {...{ title, meta }} on={key === tone} onPress={() => onTone(key)} />
                ))}
              </ChooseOne>
              <SectionLabel first parentGap={14} text={aiReply.language} />
              <ChipRow wrap>
                {languages.map(([key, label]) => (
                  <Chip key={key} label={label} selected={key === language} onPress={() => onLanguage(key)} />
                ))}
              </ChipRow>
            </View>
          </>
        )}
      </BottomSheet>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({ choices: { gap: 14 }, foot: { paddingTop: 14 } });
