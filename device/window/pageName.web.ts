const APP = 'zelmora';
const names: { title: string }[] = [];

function show() {
  const title = names.at(-1)?.title;
  document.title = title ? `${title} · ${APP}` : APP;
}

/** Calls the browser's tab after the page, until the page gives its name back. */
export function namePage(title: string) {
  const own = { title };
  names.push(own);
  show();
  return () => {
    names.splice(names.indexOf(own), 1);
    show();
  };
}
