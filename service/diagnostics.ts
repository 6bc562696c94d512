import { onOpen } from './frame/on';
import { Reply } from './frame/Reply';

/** The report itself stays in the log of requests. */
onOpen('POST /v1/client-diagnostics', () => new Reply(204));
