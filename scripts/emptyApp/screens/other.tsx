import { useRouter } from 'expo-router';
import { Text } from 'react-native';

export default function Other() {
  const router = useRouter();
  return <Text onPress={() => router.navigate('/')}>other</Text>;
}
