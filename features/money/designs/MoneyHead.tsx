/*
 * Builds the top bar of a money page on `SubTop`, with `subPart` put into the subtitle by `fmt`.
 * The button at the right appears only if the action has a handler: an icon and label without
 * `onPress` draw nothing.
 */
import { fmt } from '@/core/format/fmt';
import { TopButton } from '@/kit/buttons/TopButton';
import type { KitIconName } from '@/kit/icons/kitIcons';
import { SubTop } from '@/kit/top/SubTop';

interface MoneyHeadProps {
  title: string;
  /** With a place for the community's name. */
  sub: string;
  subPart?: string;
  onBack?: () => void;
  action?: { icon: KitIconName; label: string; onPress?: () => void };
}

/** The top bar of the money pages. */
export const MoneyHead = ({ title, sub, subPart, onBack, action }: MoneyHeadProps) => (
  <SubTop
    title={title}
    subtitle={fmt(sub, subPart)}
    onBack={onBack}
    right={
      action?.onPress ? (
        <TopButton kitIcon={action.icon} label={action.label} onPress={action.onPress} />
      ) : undefined
    }
  />
);
