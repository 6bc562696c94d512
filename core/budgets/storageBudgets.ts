const MIB = 1024 * 1024;

/** How much of the phone the app may fill. */
export const IMAGE_DISK_BYTES = 400 * MIB;
export const IMAGE_MEMORY_BYTES = 96 * MIB;
export const VIDEO_CACHE_BYTES = 256 * MIB;
