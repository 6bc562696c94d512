import { useStrings } from '@/core/locale/useStrings';

import { usePreviewScope } from '../contexts';
import { Text } from '../text/Text';
import { typeStyle } from '../text/typeScale';
import { useTheme } from '../theme/useTheme';

/** Under buttons that send or pay, while a creator looks at the community as a member. */
export function PreviewSendNote() {
  const { c } = useTheme();
  const { previewNote } = useStrings().uiKit;
  if (!usePreviewScope()) return null;
  return (
    <Text style={[typeStyle('metaTight'), { color: c.meta, textAlign: 'center', marginTop: 8 }]}>
      {previewNote}
    </Text>
  );
}
