import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

import { dotted } from '@/core/format/dotted';
import { useStrings } from '@/core/locale/useStrings';
import { useScreenFocused } from '@/core/realtime/useScreenFocused';
import { ChatBarButton } from '@/features/chat/look/ChatBarButton';
import { chatBarStyles } from '@/features/chat/look/chatBarStyles';
import { useChatColours } from '@/kit/chat/useChatColours';
import { useToastsAt } from '@/kit/dialogs/useToastsAt';
import { useStatusInset } from '@/kit/layout/statusInset';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { ScaledText } from '@/kit/text/ScaledText';
import { typeStyle } from '@/kit/text/typeScale';
import { CHAT } from '@/kit/theme/chatLook';
import { useTheme } from '@/kit/theme/useTheme';
import { usePageName } from '@/kit/top/usePageName';
import { usePaneBack } from '@/shell/usePaneBack';

interface DmTopProps {
  name: string;
  photo?: string | null;
  /** Under the name, while they are not typing. */
  line?: string;
  /** The name of a colleague who answers them just now: one answer is enough. */
  typing: boolean | string;
  /** In a pane there is no way back and no status bar. */
  embedded?: boolean;
  /** At the end of the bar. */
  children?: ReactNode;
}

/** Who is on the other side of a direct chat. */
export function DmTop({ name, photo, line, typing, embedded = false, children }: DmTopProps) {
  const { c } = useTheme();
  const { tintInk } = useChatColours();
  const { common, dm } = useStrings();
  const back = usePaneBack();
  const top = useStatusInset();
  usePageName(name);
  // Below are the newest message and the field, which no toast may cover.
  const [height, setHeight] = useState(0);
  useToastsAt(useScreenFocused() ? height + (embedded ? 24 : 8) : null);
  return (
    <View
      onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      style={[chatBarStyles.bar, embedded ? chatBarStyles.inPane : { paddingTop: top }]}
    >
      {embedded ? null : <ChatBarButton tight icon="back" label={common.back} onPress={back} />}
      <View style={chatBarStyles.who}>
        <PersonPhoto name={name} uri={photo} size={CHAT.size.barAvatar} />
        <View style={chatBarStyles.words}>
          <ScaledText role="heading" numberOfLines={1} style={[typeStyle('name'), { color: c.ink }]}>
            {name || '\u00A0'}
          </ScaledText>
          <ScaledText
            numberOfLines={1}
            style={[typeStyle('metaTight'), { color: typing ? tintInk : c.meta }]}
          >
            {typing ? dotted(typing !== true && typing, dm.typing) : line}
          </ScaledText>
        </View>
      </View>
      {children}
    </View>
  );
}
