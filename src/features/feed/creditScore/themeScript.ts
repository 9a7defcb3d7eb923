import { Colors } from '@/ui/theme/Colors';

/** Runs in the partner's page and gives it the institution's colour, and the style sheet that the institution may have for it. */
export function createThemeScript(cssOverride?: string): string {
  const css = [`:root { --theme-primary: ${Colors.PRIMARY}; }`, cssOverride].filter(Boolean).join(' ');
  // As JSON no text can end its own quotes and go on as a script.
  return `(() => {
    const style = document.createElement('style');
    style.textContent = ${JSON.stringify(css)};
    document.head.append(style);
    const group = document.querySelector('.vv-constructor-group.vv-group-wrapper.vv-group-type');
    if (group) group.style.backgroundColor = ${JSON.stringify(Colors.WHITE)};
  })();
  true;`;
}
