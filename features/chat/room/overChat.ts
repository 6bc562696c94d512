/** What opens over a chat. It is fetched once the chat has come to rest. */
export { CheckSheet } from './CheckSheet';
export { ChatSearch } from './search/ChatSearch';
export { PostWindows } from './PostWindows';
export { swiper } from '../look/swiper';
