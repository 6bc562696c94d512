import { StyleSheet, View } from 'react-native';

import { KitIcon } from '../icons/KitIcon';
import type { KitIconName } from '../icons/kitIcons';
import { Avatar } from '../people/Avatar';
import { PersonPhoto } from '../people/PersonPhoto';
import { Img } from '../pictures/Img';
import { rgba } from '../theme/colour';
import { useTheme } from '../theme/useTheme';

export const GROUP_LEAD = 48;

interface PersonLeadProps {
  name: string;
  uri?: string | null;
}

export const PersonLead = ({ name, uri }: PersonLeadProps) => (
  <PersonPhoto name={name} uri={uri} size={GROUP_LEAD} />
);

export function BadgeLead({ name, uri, icon, hue }: PersonLeadProps & { icon: KitIconName; hue?: string }) {
  const { c } = useTheme();
  return (
    <View style={styles.box}>
      {hue ? (
        <Avatar shape="disc" size={GROUP_LEAD} name={name} uri={uri} hue={hue} />
      ) : (
        <PersonLead name={name} uri={uri} />
      )}
      <View style={[styles.badge, { backgroundColor: c.primarySolid, borderColor: c.sheet }]}>
        <KitIcon name={icon} size={10} stroke={3} color="#FFFFFF" />
      </View>
    </View>
  );
}

interface GroupRowLeadProps {
  uri?: string | null;
  channel: boolean;
  color: string;
}

export function GroupRowLead({ uri, channel, color }: GroupRowLeadProps) {
  if (uri) return <Img uri={uri} w={GROUP_LEAD} h={GROUP_LEAD} style={[styles.box, styles.disc]} />;
  const backgroundColor = /^#[0-9a-f]{6}$/i.test(color) ? rgba(color, 0.12) : color;
  return (
    <View style={[styles.box, styles.disc, { backgroundColor }]}>
      <KitIcon name={channel ? 'mega' : 'users'} size={24} color={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: GROUP_LEAD, height: GROUP_LEAD, flexShrink: 0 },
  disc: { borderRadius: GROUP_LEAD / 2, alignItems: 'center', justifyContent: 'center' },
  badge: {
    position: 'absolute',
    right: -3,
    bottom: -3,
    width: 18,
    height: 18,
    borderRadius: 9,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
