/** What is sent less often than words and pictures. */
export { AssetAudio } from './AssetAudio';
export { AssetFile } from './AssetFile';
export { AssetVideo } from './AssetVideo';
