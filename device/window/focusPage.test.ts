import { focusPage } from './focusPage.web';

test('a page that is back has the keys also where what was pressed there has gone, such as a menu', () => {
  jest.useFakeTimers();
  document.body.innerHTML =
    '<main style="overflow-y: auto">Shop</main><button>Edit</button><button>Save</button>';
  const page = document.querySelector('main')!;
  const [edit, save] = document.querySelectorAll('button');
  Element.prototype.checkVisibility = function isThere() {
    return this.isConnected;
  };
  document.elementFromPoint = () => page;
  const leave = focusPage('/shop');
  jest.advanceTimersByTime(500);
  expect(document.activeElement).toBe(page);
  edit!.focus();
  leave();
  edit!.remove();

  save!.focus();
  focusPage('/shop');
  // The page on top goes once this one is there.
  save!.blur();
  save!.remove();
  jest.advanceTimersByTime(1000);
  expect(document.activeElement).toBe(page);
});

test.each(['tab', 'step'])('whoever goes to another tab, and back by %s, hears the page', (by) => {
  jest.useFakeTimers();
  document.body.innerHTML =
    '<button role="tab">Home</button><button role="tab">Messages</button><main style="overflow-y: auto">Page</main>';
  const page = document.querySelector('main')!;
  const [home, messages] = document.querySelectorAll('button');
  Element.prototype.checkVisibility = function isThere() {
    return this.isConnected;
  };
  document.elementFromPoint = () => page;
  const leaveHome = focusPage('/home');
  messages!.focus();
  leaveHome();
  const leaveMessages = focusPage('/messages');
  jest.advanceTimersByTime(500);
  if (by === 'tab') home!.focus();
  leaveMessages();
  const leaveAgain = focusPage('/home');
  jest.advanceTimersByTime(500);
  leaveAgain();
  expect(document.activeElement).toBe(page);
});

test('a window that shows its next step keeps the keys', () => {
  jest.useFakeTimers();
  document.body.innerHTML = '<div aria-modal="true"><button>Post in your groups</button></div>';
  const [step, next] = [document.querySelector('div')!, document.querySelector('button')!];
  Element.prototype.checkVisibility = function isThere() {
    return this.isConnected;
  };
  focusPage('/published');
  next.focus();
  next.blur();
  next.remove();
  jest.advanceTimersByTime(500);
  expect(document.activeElement).toBe(step);
});
