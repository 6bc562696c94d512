/*
 * Draws a web address as text in two tones, and as rows where it can be copied or shared. Both
 * rows send the address through the same text component and hand the same string to the copy and
 * share buttons, so what is read and what is sent cannot drift apart. The second row can show a
 * claim button instead, which takes the place of those two.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useStrings } from '@/core/locale/useStrings';
import { Button } from '@/kit/buttons/Button';
import { IconSquare } from '@/kit/icons/IconSquare';
import { KitIcon } from '@/kit/icons/KitIcon';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { Text } from '@/kit/text/Text';
import { typeStyle } from '@/kit/text/typeScale';
import { font } from '@/kit/theme/font';
import { useTheme } from '@/kit/theme/useTheme';
import { shareOrCopy } from '@/media/sharing/shareOrCopy';
import { shownUrl } from '@/shell/menu/linkPage';

import { useCopy } from './useCopy';

interface LinkTextProps {
  url: string;
  /**
   * Also sets the line height, which is six more: 13.5 gives 19.5.
   */
  size?: number;
  lines?: number;
}

/** An address with its last part, the handle, set apart from the host. */
export function LinkText({ url, size = 16, lines = 1 }: LinkTextProps) {
  const { c } = useTheme();
  const shown = shownUrl(url);
  // Without a slash indexOf gives -1, so the cut is 0: no host part is drawn and the whole text
  // takes the main ink. For "host/ana" the slash is at 4 and the cut at 5, which splits it into
  // "host/" and "ana". Only the first slash counts, so a longer path stays in one piece.
  const cut = shown.indexOf('/') + 1;
  return (
    <Text
      numberOfLines={lines}
      style={{ fontFamily: font.rn.semibold, fontSize: size, lineHeight: size + 6, color: c.ink }}
    >
      {cut ? <Text style={{ color: c.ink3 }}>{shown.slice(0, cut)}</Text> : null}
      {shown.slice(cut)}
    </Text>
  );
}

/** The buttons behind every address. */
function CopyAndShare({ url, message }: { url: string; message: string }) {
  // Neither press handler waits for its promise, hence the void. A share that rejects ends in the
  // catch, so it shows no message here and leaves no unhandled rejection behind.
  const { linkPage } = useStrings();
  const [copied, copy] = useCopy();
  return (
    <>
      <IconSquare
        icon={copied ? 'check' : 'copy'}
        label={copied ? linkPage.copied : linkPage.copy}
        onPress={() => void copy(url)}
      />
      <IconSquare
        accent
        icon="shareArrow"
        label={linkPage.share}
        onPress={() => void shareOrCopy({ message, url }).catch(() => undefined)}
      />
    </>
  );
}

/** One address to copy and share. */
export function ProfileLinkRow({ url, message }: { url: string; message: string }) {
  const { c } = useTheme();
  return (
    <View style={styles.line}>
      <KitIcon name="link" size={16} color={c.primary} />
      <View style={styles.words}>
        <LinkText url={url} size={14.5} />
      </View>
      <CopyAndShare url={url} message={message} />
    </View>
  );
}

/**
 * A claim wins over the address: when both are given the address is still drawn as text, but the
 * claim button stands where copy and share would be.
 */
interface LinkLineRowProps {
  lead: ReactNode;
  title: string;
  /**
   * With null there is no address text and nothing to copy or share; the title stays, and so does
   * a claim button if there is one.
   */
  url: string | null;
  /**
   * Null or undefined falls back to the address itself as the message.
   */
  shareMessage?: string | null;
  /** In place of copying and sharing while the address is nobody's. */
  claim?: { ready: boolean; busy: boolean; onPress: () => void } | null;
}

/** Whose address it is, with what can be done with it. */
export function LinkLineRow({ lead, title, url, shareMessage, claim }: LinkLineRowProps) {
  const { c } = useTheme();
  const { linkPage } = useStrings();
  return (
    <View style={[styles.line, styles.row]}>
      {lead}
      <View style={styles.words}>
        <Text numberOfLines={1} style={[typeStyle('metaSm'), { color: c.meta }]}>
          {title}
        </Text>
        {url ? <LinkText url={url} size={13.5} lines={2} /> : null}
      </View>
      {claim ? (
        <Button
          variant="mini"
          accent
          title={linkPage.claim}
          disabled={!claim.ready}
          loading={claim.busy}
          onPress={claim.onPress}
        />
      ) : url ? (
        <CopyAndShare url={url} message={shareMessage ?? url} />
      ) : null}
    </View>
  );
}

interface MiniProps {
  icon: KitIconName;
  title: string;
  onPress: () => void;
}

/** A small button that fills its share of a row. */
export const Mini = ({ icon, title, onPress }: MiniProps) => (
  <View style={styles.words}>
    <Button full variant="mini" kitIcon={icon} kitIconSize={14} title={title} onPress={onPress} />
  </View>
);

/**
 * The zero minWidth lets the text column shrink below the width of its content, so a long address
 * is cut off instead of pushing the buttons out. Where `row` is applied after `line`, its gap of
 * 10 replaces the 8.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  row: { gap: 10, paddingVertical: 12, paddingHorizontal: 14 },
  words: { flex: 1, minWidth: 0 },
});
