import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface PostProps {
  /** Whose words these are: a photo beside a name. */
  who: ReactNode;
  children?: ReactNode;
}

/** What somebody wrote, under its author; it stands in a bare card. */
export const Post = ({ who, children }: PostProps) => (
  <View style={styles.post}>
    {who}
    {children}
  </View>
);

const styles = StyleSheet.create({ post: { padding: 16, gap: 12 } });
