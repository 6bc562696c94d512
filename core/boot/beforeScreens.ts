import { startEarlyCacheRead } from './earlyCacheRead';

// Runs on every load of the code, also when the phone starts it for background work alone.
startEarlyCacheRead();
