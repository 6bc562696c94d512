import { Text } from '@/kit/text/Text';
import { font } from '@/kit/theme/font';

import { useAuthColours } from './authColours';

interface AuthFootLineProps {
  lead: string;
  action: string;
  onPress: () => void;
}

/** A question and its way out, at the foot of a page. */
export function AuthFootLine({ lead, action, onPress }: AuthFootLineProps) {
  const { muted, link } = useAuthColours();
  return (
    <Text style={{ color: muted, fontSize: 15, lineHeight: 32, textAlign: 'center' }}>
      {lead}{' '}
      <Text role="link" onPress={onPress} style={{ color: link, fontFamily: font.rn.bold }}>
        {action}
      </Text>
    </Text>
  );
}
