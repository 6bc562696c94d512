/*
 * Exports Credentials itself as the route, without a wrapper component.
 */
import { Credentials } from '@/features/verification/credentials/Credentials';

export default Credentials;
