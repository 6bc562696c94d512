let isSteps = false;
document.addEventListener('keydown', () => void (isSteps = true), true);
document.addEventListener('pointerdown', () => void (isSteps = false), true);
// A screen reader's own press comes from no finger and no mouse.
document.addEventListener('click', ({ detail }) => void (isSteps ||= detail === 0), true);

/** Whether the person gets to a button past all others, by ear or by keys, and needs the time for it. */
export const stepsThere = () => isSteps;
