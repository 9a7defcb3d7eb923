/** Screen readers only announce changes in a live region that existed before, so the text is added with a delay. */
const ANNOUNCEMENT_DELAY_MS = 100;

let region: HTMLElement | undefined;

function createRegion(): HTMLElement {
  const element = document.createElement('div');
  element.ariaLive = 'assertive';
  element.style.cssText = 'position: fixed; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
  return document.body.appendChild(element);
}

/** Announces the text through an invisible ARIA live region. */
export function announce(text: string): void {
  region ??= createRegion();
  const spoken = region;
  spoken.textContent = '';
  setTimeout(() => {
    spoken.textContent = text;
  }, ANNOUNCEMENT_DELAY_MS);
}
