export const promptsAndVersions = 'प्रॉम्प्ट और उनके वर्ज़न';
