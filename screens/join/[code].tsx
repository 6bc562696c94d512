import { Redirect } from 'expo-router';

/** Joining by invite. */
export default function JoinRoute() {
  return <Redirect href="/" />;
}
