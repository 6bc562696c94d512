import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { ChatBackdrop } from '@/features/chat/look/ChatBackdrop';
import { DmColumn } from '@/features/dm/talk/DmColumn';
import { PersonPhoto } from '@/kit/people/PersonPhoto';
import { SubTop } from '@/kit/top/SubTop';
import { publicAssetUrl } from '@/media/publicAssetUrl';

interface ChatFrameProps {
  /** Who is on the other side. */
  other: { name: string; avatarKey: string | null | undefined };
  subtitle: string;
  onBack: () => void;
  right?: ReactNode;
  children: ReactNode;
}

/** The page of a paid chat, while it runs and for reading it afterwards. */
export const ChatFrame = ({ other, subtitle, onBack, right, children }: ChatFrameProps) => (
  <DmColumn>
    <ChatBackdrop />
    <SubTop
      title={other.name}
      subtitle={subtitle}
      leading={<PersonPhoto name={other.name} uri={publicAssetUrl(other.avatarKey)} size={40} />}
      onBack={onBack}
      right={right}
    />
    <View style={styles.body}>{children}</View>
  </DmColumn>
);

const styles = StyleSheet.create({ body: { flex: 1, minHeight: 0 } });
