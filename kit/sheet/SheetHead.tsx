import { View } from 'react-native';

import { SheetSub } from './SheetSub';
import { SheetTitle } from './SheetTitle';
import type { SheetContent } from './sheetProps';

interface SheetHeadProps extends Pick<SheetContent, 'onClose' | 'title' | 'titleAside' | 'closeButton'> {
  /** Null when it follows elsewhere. */
  subtitle?: string | null;
  canvas?: boolean;
}

export const SheetHead = ({ onClose, title, subtitle, titleAside, closeButton, canvas }: SheetHeadProps) => (
  <>
    {title ? (
      <SheetTitle
        title={title}
        aside={titleAside}
        onClose={closeButton ? onClose : undefined}
        canvas={canvas}
      />
    ) : null}
    {title && !subtitle && subtitle !== null ? <View style={{ height: canvas ? 14 : 12 }} /> : null}
    {subtitle ? <SheetSub text={subtitle} canvas={canvas} /> : null}
  </>
);
