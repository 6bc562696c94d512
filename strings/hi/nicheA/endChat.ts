export const endChat = 'चैट ख़त्म करें';
