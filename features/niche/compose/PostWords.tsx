/*
 * Edits the text, media, files and link of a post, with all state held by the parent and its
 * hooks. The link part has three views that exclude each other, chosen by `link.typed` and
 * `link.url`: an open field, a card with the address, or a button that adds a link. Text edits go
 * out through `onText`, and attachments are changed through `files`.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { ChatAttachTray } from '@/features/chat/attach/ChatAttachTray';
import type { Attachments } from '@/features/chat/attach/useAttachments';
import { Button } from '@/kit/buttons/Button';
import { KitTile } from '@/kit/cards/KitTile';
import { FieldAction } from '@/kit/fields/FieldAction';
import { FieldInput } from '@/kit/fields/FieldInput';
import { FormCard } from '@/kit/fields/FormCard';
import { FormRow } from '@/kit/fields/FormRow';
import { LinkInput } from '@/kit/fields/LinkInput';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Text } from '@/kit/text/Text';

import type { PostLink } from './usePostLink';

interface PostWordsProps {
  text: string;
  onText: (text: string) => void;
  files: Attachments;
  /**
   * `typed` is null while the field is closed and a string while it is open, so test it against
   * null and not for truthiness: an open field may have nothing in it yet.
   */
  link: PostLink;
}

/** What a post says and carries. */
export function PostWords({ text, onText, files, link }: PostWordsProps) {
  const words = useStrings().newPost;
  // The pickers are called with `void` by the callers below because nothing here waits for their
  // result.
  const add = (icon: KitIconName, title: string, onPress: () => void) => (
    <Button variant="mini" miniTone="soft" full={false} kitIcon={icon} title={title} onPress={onPress} />
  );
  // Shared by the open field and the card, which are never shown together. Removing closes the
  // field and also remembers the address found in the text, so that same address does not come
  // straight back as a card; a different one in the text still would.
  const remove = <FieldAction icon={null} title={words.removeLink} onPress={link.remove} />;
  return (
    <FormCard>
      <FormRow label={words.text}>
        <FieldInput multiline grow value={text} onChangeText={onText} placeholder={words.textPlaceholder} />
      </FormRow>
      <ChatAttachTray large files={files} onAdd={() => void files.pickMedia()} />
      {link.typed === null ? null : (
        <FormRow label={words.link} labelAction={remove}>
          <LinkInput
            label={words.link}
            autoFocus
            value={link.typed}
            onChangeText={link.setTyped}
            placeholder="https://"
          />
        </FormRow>
      )}
      {link.url && link.typed === null ? (
        <View style={styles.link}>
          <KitTile icon="link" />
          <Text numberOfLines={2} variant="caption" style={styles.address}>
            {link.url}
          </Text>
          {remove}
        </View>
      ) : null}
      <View style={styles.adders}>
        {add('image', words.addMedia, () => void files.pickMedia())}
        {add('file', words.addFile, () => void files.pickFiles())}
        {link.typed === null && !link.url ? add('link', words.link, () => link.setTyped('')) : null}
      </View>
    </FormCard>
  );
}

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  address: { flex: 1, minWidth: 0 },
  adders: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
