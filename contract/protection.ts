/** What a community's team lets members do with its content. */
export interface ProtectionSettings {
  screenshotBlock: boolean;
  copyForward: boolean;
}

export interface ContentProtection {
  /** The values for the whole community, with which new groups start. */
  settings: ProtectionSettings;
  /** What each group does now: its own settings may differ until the next change here. */
  groups: { id: string; name: string; screenshotBlock: boolean; copyForwardEnabled: boolean }[];
}

export interface ProtectionEndpoints {
  '/v1/communities/{communityId}/protection': {
    get: { answer: ContentProtection };
    /** Every group gets what is sent, and keeps its own value of what is left out. */
    put: { body: Partial<ProtectionSettings>; answer: ContentProtection };
  };
}
