/*
 * Renders the add-phone screen as a route, passing it no props.
 */
import { AddPhoneScreen } from '@/auth/phone/AddPhoneScreen';

export default function AddPhoneRoute() {
  return <AddPhoneScreen />;
}
