/** Screen readers only notice what changes in a region that they already know. */
const ANNOUNCEMENT_DELAY_MS = 100;

let region: HTMLElement | undefined;

function createRegion(): HTMLElement {
  const element = document.createElement('div');
  element.ariaLive = 'assertive';
  element.style.cssText = 'position: fixed; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
  return document.body.appendChild(element);
}

/** In a browser the screen reader speaks what a live region of the page comes to hold. */
export function announce(text: string): void {
  region ??= createRegion();
  const spoken = region;
  spoken.textContent = '';
  setTimeout(() => {
    spoken.textContent = text;
  }, ANNOUNCEMENT_DELAY_MS);
}
