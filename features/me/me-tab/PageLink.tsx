/*
 * Shows the address of a person's page and the buttons that go with it. PageLinkRow and
 * PageButtons are handed their actions, so the creator's card can drive both from a single
 * usePageLink call, while MemberPageButtons makes that call itself. Editing and previewing are
 * routes pushed from here.
 */
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { useWarmRouter } from '@/core/prefetch/usePrefetch';
import { Button } from '@/kit/buttons/Button';
import { ButtonRow } from '@/kit/buttons/ButtonRow';
import { KitIcon } from '@/kit/icons/KitIcon';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { EDITOR, PREVIEW, shownUrl } from '@/shell/menu/linkPage';
import { toHref } from '@/shell/toHref';

import { usePageLink } from './usePageLink';

interface PageLinkRowProps {
  url: string;
  copied: boolean;
  onCopy: () => void;
  /**
   * The creator's card leaves it out and shows the address as plain text; for a member the press
   * opens the editor.
   */
  onOpen?: () => void;
}

/** "zelmora.app/" in plain ink, the person's own word after it set apart. */
export function PageLinkRow({ url, copied, onCopy, onOpen }: PageLinkRowProps) {
  const { c } = useTheme();
  const { me } = useStrings().shell;
  const shown = shownUrl(url);
  // The slash stays with the first part: in 'site/ana' it is at 4, so the cut is 5 and the parts
  // are 'site/' and 'ana'. Without a slash, -1 + 1 gives 0 and the whole text is set apart.
  const cut = shown.lastIndexOf('/') + 1;
  // The bold part is a Text within the Text, so the two run on as one line, are shortened as one
  // and answer to the same press.
  return (
    <View style={styles.row}>
      <KitIcon name="link" size="s" color={c.primary} />
      <Text
        numberOfLines={1}
        role={onOpen && 'link'}
        onPress={onOpen}
        style={[typeStyle('row'), styles.address, { color: c.ink, fontFamily: font.rn.medium }]}
      >
        {shown.slice(0, cut)}
        <Text style={{ fontFamily: font.rn.extrabold, color: c.primaryStrong }}>{shown.slice(cut)}</Text>
      </Text>
      <Button
        variant="mini"
        height={28}
        kitIcon={copied ? 'check' : undefined}
        miniTone={copied ? 'p' : undefined}
        title={copied ? me.copied : me.copy}
        onPress={onCopy}
      />
    </View>
  );
}

/** What a creator does with their page. */
export function PageButtons({ onShare }: { onShare: () => void }) {
  // The creator's card shows these before the address is known; sharing does nothing until then,
  // as usePageLink checks for it.
  const router = useWarmRouter();
  const { me } = useStrings().shell;
  return (
    <View style={{ gap: 10 }}>
      <Button small kitIcon="shareArrow" title={me.sharePage} onPress={onShare} />
      <ButtonRow>
        <Button small variant="secondary" title={me.editPage} onPress={() => router.push(EDITOR)} />
        <Button small variant="secondary" title={me.seeAsFans} onPress={() => router.push(PREVIEW)} />
      </ButtonRow>
    </View>
  );
}

interface MemberPageButtonsProps {
  url: string | null;
  /** The buttons keep to their words' width instead of filling the card. */
  wide?: boolean;
}

/** A member's page, or the way to get one; and their profile. */
export function MemberPageButtons({ url, wide = false }: MemberPageButtonsProps) {
  const router = useWarmRouter();
  const { me } = useStrings().shell;
  const [copied, copy, share] = usePageLink(url);
  // Made once for two places: second, after sharing, when there is a page, and first when there is
  // none.
  const edit = (
    <Button
      small
      variant="secondary"
      title={me.editProfile}
      onPress={() => router.push(toHref('/(app)/profile'))}
    />
  );
  // Serves the press on an existing address and the button that stands in while there is none.
  const openEditor = () => router.push(EDITOR);
  return (
    <View style={{ gap: 12 }}>
      {url ? <PageLinkRow url={url} copied={copied} onCopy={copy} onOpen={openEditor} /> : null}
      <ButtonRow style={wide && styles.wide}>
        {url ? <Button small kitIcon="shareArrow" title={me.sharePage} onPress={share} /> : edit}
        {url ? (
          edit
        ) : (
          <Button small variant="secondary" kitIcon="link" title={me.bioLink} onPress={openEditor} />
        )}
      </ButtonRow>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  address: { flex: 1, minWidth: 0 },
  wide: { maxWidth: 420 },
});
