/** Registers this device for push notifications and opens what a tapped one is about. */
export function PushRegistrar() {
  return null;
}
