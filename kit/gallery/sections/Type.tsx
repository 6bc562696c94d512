/*
 * Draws one short sample phrase in each font face, each text variant and each type role, on a
 * single card. The rows come from the keys of font.rn, textVariants and typeScale, so an entry
 * added to one of those tables appears here without an edit. Faces and variants go through Text,
 * while roles go through ScaledText with the style that typeStyle gives.
 */
import { View } from 'react-native';

import { useLocale } from '@/core/locale/useLocale';

import { ScaledText } from '../../text/ScaledText';
import { Text } from '../../text/Text';
import { type TextVariant, textVariants } from '../../text/textVariants';
import { type TypeRole, typeScale, typeStyle } from '../../text/typeScale';
import { font, type FontFace } from '../../theme/font';
import { useTheme } from '../../theme/useTheme';
import type { GallerySection } from '../GallerySection';
import { Sample } from '../Sample';

/**
 * Looked up by locale with no fallback, so each locale that useLocale can return needs a key here.
 * Both phrases mix letters with the rupee sign, digits and a middle dot.
 */
const words = { en: 'Morning yoga, ₹1,299 · 24 seats', hi: 'सुबह का योग, ₹1,299 · 24 सीटें' };

function Samples() {
  const { c } = useTheme();
  const sample = words[useLocale()];
  return (
    <View style={{ backgroundColor: c.sheet, borderRadius: 24, padding: 16, gap: 24 }}>
      <Sample label="Faces">
        {Object.keys(font.rn).map((face) => (
          <Text key={face} weight={face as FontFace} style={{ fontSize: 20, lineHeight: 28 }}>
            {sample}
          </Text>
        ))}
      </Sample>
      <Sample label="Variants">
        {Object.keys(textVariants).map((variant) => (
          <Text key={variant} variant={variant as TextVariant}>
            {variant} {sample}
          </Text>
        ))}
      </Sample>
      <Sample label="Roles">
        {Object.keys(typeScale).map((role) => (
          <ScaledText key={role} style={[typeStyle(role as TypeRole), { color: c.ink }]}>
            {role} {sample}
          </ScaledText>
        ))}
      </Sample>
    </View>
  );
}

export const section: GallerySection = { title: 'Type', Samples };
