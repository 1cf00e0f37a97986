import { useEffect } from 'react';
import { navigationRef } from '../common/navigation';
import { closeTopSheet } from '../common/pieces/overlay';

function fillIn(target: object, missing: object) {
  for (const [name, value] of Object.entries(missing)) {
    if (!(name in target)) Object.defineProperty(target, name, { value });
  }
}

// Phone browsers from before 2022 lack these, which the navigation can't do without.
fillIn(Object, { hasOwn: (owner: object, key: string) => Object.prototype.hasOwnProperty.call(owner, key) });
fillIn(Array.prototype, {
  at(this: unknown[], place: number) {
    return this[place < 0 ? this.length + place : place];
  },
  findLast(this: unknown[], fits: (item: unknown, place: number) => boolean) {
    return this[this.findLastIndex(fits)];
  },
  findLastIndex(this: unknown[], fits: (item: unknown, place: number) => boolean) {
    let place = this.length - 1;
    while (place >= 0 && !fits(this[place], place)) place--;
    return place;
  },
});

/** Puts the entry into the page's history that the back button takes away. */
const catchBack = () => history.state || history.pushState(true, '');

/** Closes what is on top, as a phone's back key does; where that leaves the app, the page is left. */
function goBack() {
  if (!closeTopSheet()) {
    if (!navigationRef.canGoBack()) return history.back();
    navigationRef.goBack();
  }
  catchBack();
}

let tapped: EventTarget | null;

/** Drops the second tap of a double one when the first has put another screen in its place. */
function keepDoubleTaps(event: MouseEvent) {
  if (event.detail > 1 && event.target !== tapped) event.stopPropagation();
  else tapped = event.target;
}

// The Tab key stays out of hidden tabs; an input in use shows by its own frame, or by that of the box around it.
const rules = `
  #app [aria-hidden="true"] { visibility: hidden; }
  input:focus, textarea:focus { outline: none; border-color: #1677ff; }
  :has(> input:focus) { border-color: #1677ff; }
`;

/** Makes the browser's own ways work, such as its back button. */
export function useBrowser() {
  useEffect(() => {
    const style = document.createElement('style');
    style.textContent = rules;
    document.head.append(style);
    catchBack();
    window.addEventListener('popstate', goBack);
    window.addEventListener('click', keepDoubleTaps, { capture: true });
    // Where no page lay before this one, it is still here.
    window.addEventListener('click', catchBack, { capture: true });
  }, []);
}
