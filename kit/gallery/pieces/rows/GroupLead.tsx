/*
 * Shows a group's logo, or its mark when there is no logo. Both are drawn at `GROUP_LEAD` size, so
 * the row's lead keeps its width whichever is used.
 */
import type { KitIconName } from '../../../icons/kitIcons';
import { GroupMark } from '../../../people/GroupMark';
import { Img } from '../../../pictures/Img';
import { GROUP_LEAD } from '../../../rows/chatLeads';

/** A group's logo, else its mark, before its row. */
const logoStyle = { width: GROUP_LEAD, height: GROUP_LEAD, flexShrink: 0, borderRadius: 15 };

export function GroupLead({ name, logo, icon }: { name: string; logo?: string | null; icon?: KitIconName }) {
  if (!logo) return <GroupMark name={name} icon={icon} size={GROUP_LEAD} />;
  return <Img uri={logo} w={GROUP_LEAD} h={GROUP_LEAD} style={logoStyle} />;
}
