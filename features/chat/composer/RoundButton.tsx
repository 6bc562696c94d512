import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { Grad } from '@/kit/pictures/Grad';
import { Press } from '@/kit/press/Press';
import type { PressProps } from '@/kit/press/pressFeel';

import type { RoundLook } from './useComposerLook';

interface RoundButtonProps extends Omit<PressProps, 'style' | 'children'> {
  look: RoundLook;
  label: string;
  children: ReactNode;
}

/** The filled disc at the end of a composer. */
export const RoundButton = ({ look, label, children, ...press }: RoundButtonProps) => {
  const { size, fill, gradient, shadow } = look;
  return (
    <Press
      role="button"
      aria-label={label}
      feel="control"
      {...press}
      style={[
        styles.disc,
        { width: size, height: size, borderRadius: size / 2, backgroundColor: fill, boxShadow: shadow },
      ]}
    >
      {gradient ? <Grad colors={gradient} angle={158} radius={size / 2} /> : null}
      {children}
    </Press>
  );
};

export const iconSizeOn = (size: number) => (size >= 50 ? 22 : 20);

const styles = StyleSheet.create({ disc: { alignItems: 'center', justifyContent: 'center' } });
