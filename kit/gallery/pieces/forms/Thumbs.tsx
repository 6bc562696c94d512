/*
 * Draws a wrapping row of square tiles: finished files first, then uploads under way or failed,
 * then the tile that asks for more. It holds no state. The caller owns both lists, so an upload
 * turns into a file tile only when the caller moves it from one list to the other, and presses go
 * back through the callbacks.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '../../../icons/Icon';
import { Press } from '../../../press/Press';
import { Text } from '../../../text/Text';
import { font } from '../../../theme/font';
import { fs, lh } from '../../../theme/typeSizes';
import { useTheme } from '../../../theme/useTheme';

export interface ThumbFile {
  /**
   * Serves as the React key and is what `onRemove` gets back, so it must be unique among the
   * finished files.
   */
  assetId: string;
  kind: string;
  name: string;
}

export interface ThumbUpload {
  /**
   * Has to be unique among the uploads only, since React keeps the keys of the two mapped lists
   * apart.
   */
  key: string;
  /** From 0 to 100. */
  pct: number;
  /** What went wrong, ready to show. */
  error: string | null;
}

interface ThumbsProps {
  done: readonly ThumbFile[];
  pending: readonly ThumbUpload[];
  /**
   * Called for finished files; the tiles of uploads carry no button.
   */
  onRemove: (assetId: string) => void;
  onAdd: () => void;
  /**
   * Gets the file's name, so that a screen reader can tell one remove button from the next.
   */
  removeLabel: (name: string) => string;
  addLabel: string;
}

const icons = { image: 'image', video: 'film' } as const;
/**
 * A kind such as 'pdf' has no entry and gets the paperclip, while 'video' gives 'film'.
 */
const iconOf = (kind: string) => (kind in icons ? icons[kind as keyof typeof icons] : 'paperclip');

/** What is attached, what is on its way, and a tile to add more. */
export function Thumbs({ done, pending, onRemove, onAdd, removeLabel, addLabel }: ThumbsProps) {
  const { c } = useTheme();
  // Shared by files, uploads and the add tile, which keeps them equal in size and colour.
  const tile = [styles.tile, { backgroundColor: c.inset }];
  return (
    <View style={styles.row}>
      {done.map(({ assetId, kind, name }) => (
        <View key={assetId} style={tile}>
          <Icon name={iconOf(kind)} size={26} color="primary" />
          <Text numberOfLines={1} style={[styles.words, { color: c.meta }]}>
            {name}
          </Text>
          <Press
            role="button"
            aria-label={removeLabel(name)}
            hitSlop={6}
            unstable_pressDelay={0}
            onPress={() => onRemove(assetId)}
            style={styles.remove}
          >
            <Icon name="x" size={13} color="#FFFFFF" />
          </Press>
        </View>
      ))}
      {pending.map(({ key, pct, error }) => (
        <View key={key} style={tile}>
          <Icon name={error ? 'alert-circle' : 'upload-cloud'} size={26} color={error ? 'danger' : 'muted'} />
          <Text numberOfLines={2} style={[styles.words, { color: error ? c.red.ink : c.meta }]}>
            {error ?? `${pct}%`}
          </Text>
        </View>
      ))}
      <Press role="button" aria-label={addLabel} onPress={onAdd} style={tile}>
        <Icon name="plus" size={24} color="muted" />
      </Press>
    </View>
  );
}

/**
 * `remove` is absolute, so it lies over the tile's corner and takes no room from the centred icon
 * and name.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tile: {
    width: 88,
    height: 88,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    padding: 6,
    borderRadius: 12,
    borderCurve: 'continuous',
  },
  words: {
    maxWidth: '100%',
    fontFamily: font.rn.medium,
    fontSize: fs.caption,
    lineHeight: lh.caption,
    letterSpacing: 0,
    textAlign: 'center',
  },
  remove: {
    position: 'absolute',
    top: 4,
    right: 4,
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    backgroundColor: 'rgba(0,0,0,0.55)',
  },
});
