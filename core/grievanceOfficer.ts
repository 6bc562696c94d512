/** Whoever runs the platform names its officer here. */
export const GRIEVANCE_OFFICER = 'grievance@zelmora.app';
