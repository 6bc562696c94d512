import { Redirect } from 'expo-router';

/** An address of earlier previews, which some still have in their notes. */
export default function KitRoute() {
  return <Redirect href="/" />;
}
