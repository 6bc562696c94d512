/** What opens over a chat. It is fetched once the chat has come to rest. */
export { ChatSearch } from './search/ChatSearch';
export { PostWindows } from './PostWindows';
