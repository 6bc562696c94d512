/*
 * Opens the kit's sheets and dialogs one at a time from a column of buttons. A single piece of
 * state, shown, names the open one: a button stores its key, each overlay compares that key with
 * its own, and onClose clears it. The shared list and footer are wired to onClose, so choosing
 * anything in them also closes whatever is open. Bottom differs in being mounted only while its
 * key is shown.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { BottomSheet } from '../../sheet/BottomSheet';
import { Button } from '../../buttons/Button';
import { ButtonRow } from '../../buttons/ButtonRow';
import { FormRow } from '../../fields/FormRow';
import { ModalDialog } from '../../dialogs/ModalDialog';
import { ModalWindow } from '../../dialogs/ModalWindow';
import { RowInput } from '../../fields/RowInput';
import { Sheet, type SheetProps } from '../../sheet/Sheet';
import { SheetList } from '../../sheet/SheetList';
import { SheetTitle } from '../../sheet/SheetTitle';
import { Text } from '../../text/Text';
import type { GallerySection } from '../GallerySection';
import { useSampleWords } from '../sampleWords';

/**
 * Each name does three jobs: button title, key in shown, and the wide value given to its Sheet. It
 * must not equal one of the plain keys such as 'list' or 'field', or one button would open two
 * overlays.
 */
const kinds = ['form', 'short', 'large', 'menu', 'drawer', 'panel'] as const;

function Samples() {
  const words = useSampleWords();
  // A width of exactly 600 already counts as wide. This hides only the buttons for kinds; their
  // sheets are rendered at any width, and closed unless shown names them.
  const wide = useWindowDimensions().width >= 600;
  // Null means nothing is open. As one string is held, opening an overlay replaces the previous
  // one.
  const [shown, setShown] = useState<string | null>(null);
  const onClose = () => setShown(null);
  // Builds a Sheet tied to one key. The extra props are spread last so they can override the
  // defaults: 'menu' passes title as undefined, and that replaces words.title and leaves the sheet
  // without a title.
  const sheet = (key: string, props: Partial<SheetProps>) => (
    <Sheet key={key} open={shown === key} onClose={onClose} title={words.title} {...props} />
  );
  const list = (
    <SheetList
      items={[
        { key: 'a', label: words.follow, icon: 'plus', onPress: onClose },
        { key: 'b', label: words.topic, meta: words.meta, icon: 'cal', onPress: onClose },
        { key: 'c', label: words.long, icon: 'trash', danger: true, onPress: onClose },
      ]}
    />
  );
  const footer = (
    <ButtonRow>
      <Button title={words.follow} variant="secondary" onPress={onClose} />
      <Button title={words.join} onPress={onClose} />
    </ButtonRow>
  );
  // The 'long' sheet repeats the body 14 times to make content taller than a usual screen. The
  // 'field' sheet can be opened in two ways, by its button or by submitting the input labelled
  // 'Under the sheet', where a keyboard may already be up.
  return (
    <>
      {['list', 'long', 'field', 'bottom', 'dialog', ...(wide ? kinds : [])].map((key) => (
        <Button key={key} title={key} variant="secondary" onPress={() => setShown(key)} />
      ))}
      <RowInput label="Under the sheet" onSubmitEditing={() => setShown('field')} />
      {sheet('list', { subtitle: words.hint, children: list })}
      {sheet('long', {
        footer,
        children: <Text>{`${words.body}\n\n`.repeat(14)}</Text>,
      })}
      {sheet('field', {
        footer,
        canvas: false,
        children: (
          <FormRow label={words.name}>
            <RowInput autoFocus label={words.name} placeholder={words.hint} />
          </FormRow>
        ),
      })}
      <ModalDialog
        open={shown === 'dialog'}
        onClose={onClose}
        title={words.title}
        body={words.body}
        icon="cal"
      >
        {footer}
      </ModalDialog>
      {shown === 'bottom' ? <Bottom onClose={onClose} /> : null}
      {kinds.map((kind) =>
        sheet(kind, { wide: kind, title: kind === 'menu' ? undefined : words.title, children: list }),
      )}
    </>
  );
}

/** Stands over its screen: here over the gallery, so it opens in a window. */
function Bottom({ onClose }: { onClose: () => void }) {
  // The title and the rows use the close handed over by BottomSheet, not onClose itself, so the
  // sheet is in charge of its own closing. The window's open prop is constantly true here; it goes
  // away when onClose clears shown in Samples and this component unmounts.
  const { title, follow, long } = useSampleWords();
  return (
    <ModalWindow open onClose={onClose}>
      <BottomSheet onClose={onClose} closeLabel={title} padded>
        {(close) => (
          <>
            <SheetTitle title={title} onClose={close} />
            <SheetList
              items={[
                { key: 'a', label: follow, icon: 'plus', onPress: close },
                { key: 'b', label: long, icon: 'trash', danger: true, onPress: close },
              ]}
            />
          </>
        )}
      </BottomSheet>
    </ModalWindow>
  );
}

export const section: GallerySection = { title: 'Sheet', Samples };
