import { Redirect } from 'expo-router';

/** The settings stand on the Me tab. */
export default function SettingsRoute() {
  return <Redirect href="/(app)/(tabs)/me" />;
}
