import { useRouter } from 'expo-router';
import { Text } from 'react-native';

export default function Index() {
  const router = useRouter();
  return (
    <>
      <Text onPress={() => router.navigate('/other' as '/')}>empty</Text>
      <Text onPress={() => router.navigate('/list' as '/')}>list</Text>
    </>
  );
}
