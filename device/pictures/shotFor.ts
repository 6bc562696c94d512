/** Under this name stands who has the camera open: phones with little memory end the app behind it. */
export const SHOT_FOR = 'zelmora.draft.shot-for';
