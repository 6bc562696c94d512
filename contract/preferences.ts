/** Through which channels one type of notification reaches the person. */
export interface NotificationPreference {
  type: string;
  label: string;
  description: string;
  audience: 'member' | 'creator';
  /** "push", "email", "whatsapp", "sms". */
  channels: string[];
  /** Stay on whatever the person picks. */
  alwaysOn: string[];
  /** Other than the type's own. */
  customised: boolean;
}

export interface PreferenceEndpoints {
  '/v1/me/notification-preferences': { get: { answer: { preferences: NotificationPreference[] } } };
  '/v1/me/notification-preferences/{type}': {
    put: { body: { channels: string[] }; answer: NotificationPreference };
    /** Back to the type's own channels. */
    delete: { answer: NotificationPreference };
  };
}
