import { useRequirePhone } from '@/auth/phone/usePhoneGate';

import { CreateWizard } from './CreateWizard';

/** Starting a community takes a phone number. */
export function CreateCommunity() {
  const mayCreate = useRequirePhone('creator', '/(app)/create-community');
  return mayCreate ? <CreateWizard /> : null;
}
