/** Where Enter went down: when it comes up, another page may have the keys. */
let held: EventTarget | null = null;
document.addEventListener(
  'keydown',
  ({ key, target }) => {
    held = key === 'Enter' ? target : null;
  },
  true,
);

/** Browsers follow a link with Enter only where that has an address. The others are pressed for it. */
document.addEventListener('keyup', ({ key, target }) => {
  if (key !== 'Enter' || target !== held || !(target instanceof HTMLElement)) return;
  if (target.matches('[role=link]:not([href])')) target.click();
});
