import { Redirect } from 'expo-router';

/** Where the payment page returns to. */
export default function PaidRoute() {
  return <Redirect href="/" />;
}
