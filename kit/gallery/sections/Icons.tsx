/*
 * Prints the icon sets as grids of icons with their names beneath: the kit icons, their filled
 * forms, and the glyphs. Each grid is built from the keys of a table, so it follows the table as
 * entries come and go. Named supplies the shared cell, and Samples takes the ground and the colour
 * of the filled icons from the theme.
 */
import { View } from 'react-native';

import { EXTRA } from '../../icons/extraGlyphs';
import type { IconName } from '../../icons/glyphNames';
import { Icon } from '../../icons/Icon';
import { KitIcon } from '../../icons/KitIcon';
import { KIT_ICONS, type KitIconName } from '../../icons/kitIcons';
import { KIT_ICONS_ON } from '../../icons/kitIconsOn';
import { MOCK } from '../../icons/mockGlyphs';
import { Text } from '../../text/Text';
import { useTheme } from '../../theme/useTheme';
import type { GallerySection } from '../GallerySection';
import { Sample } from '../Sample';

const grid = { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } as const;

/**
 * The cell has a fixed width and the name a single line, so a long name is cut short and does not
 * push the grid out of step.
 */
function Named({ name, children }: { name: string; children: React.ReactNode }) {
  return (
    <View style={{ width: 76, alignItems: 'center', gap: 4 }}>
      {children}
      <Text variant="note" tone="ink3" numberOfLines={1} style={{ fontSize: 11 }}>
        {name}
      </Text>
    </View>
  );
}

function Samples() {
  const { c } = useTheme();
  const panel = { backgroundColor: c.sheet, borderRadius: 24, padding: 16, gap: 24 };
  // The filled grid walks its own table and not the full one, so only icons that have a filled
  // entry are asked for. The last grid joins two tables and two names added by hand; names are the
  // keys there, so one that occurred in both tables would give React a duplicate key.
  return (
    <View style={panel}>
      <Sample label="Kit icons">
        <View style={grid}>
          {(Object.keys(KIT_ICONS) as KitIconName[]).map((name) => (
            <Named key={name} name={name}>
              <KitIcon name={name} />
            </Named>
          ))}
        </View>
      </Sample>
      <Sample label="Filled">
        <View style={grid}>
          {(Object.keys(KIT_ICONS_ON) as KitIconName[]).map((name) => (
            <Named key={name} name={name}>
              <KitIcon name={name} filled color={c.primary} />
            </Named>
          ))}
        </View>
      </Sample>
      <Sample label="Glyphs, and two of the open set">
        <View style={grid}>
          {([...Object.keys(EXTRA), ...Object.keys(MOCK), 'cpu', 'volume-2'] as IconName[]).map((name) => (
            <Named key={name} name={name}>
              <Icon name={name} color="primary" />
            </Named>
          ))}
        </View>
      </Sample>
    </View>
  );
}

export const section: GallerySection = { title: 'Icons', Samples };
