/*
 * Mounts the phone confirmation screen, which takes no route parameters here.
 */
import { ConfirmPhoneScreen } from '@/auth/phone/ConfirmPhoneScreen';

export default function ConfirmPhoneRoute() {
  return <ConfirmPhoneScreen />;
}
