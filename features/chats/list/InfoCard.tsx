/*
 * Spreads one action object over the separate label, icon and handler props of EmptyNote; without
 * an action all three are undefined.
 */
import { EmptyNote } from '@/shell/tabPage/EmptyNote';
import type { KitIconName } from '@/kit/icons/kitIcons';

interface InfoCardProps {
  title: string;
  body: string;
  action?: { label: string; icon?: KitIconName; onPress: () => void };
}

export const InfoCard = ({ title, body, action }: InfoCardProps) => (
  <EmptyNote
    {...{ title, body }}
    action={action?.label}
    actionIcon={action?.icon}
    onAction={action?.onPress}
  />
);
