import { keptFor } from '../frame/keptFor';
import { demoRequests } from './demoRequests';

/** Oldest first. */
export const requestsOf = keptFor(demoRequests);
