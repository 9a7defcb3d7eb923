import { Colors } from '@/ui/theme/Colors';

/** Returns a script that applies the institution's colour and custom CSS to the credit score page. */
export function createThemeScript(cssOverride?: string): string {
  const css = [`:root { --theme-primary: ${Colors.PRIMARY}; }`, cssOverride].filter(Boolean).join(' ');
  // JSON.stringify escapes quotes, so the CSS can't inject code into the script.
  return `(() => {
    const style = document.createElement('style');
    style.textContent = ${JSON.stringify(css)};
    document.head.append(style);
    const group = document.querySelector('.vv-constructor-group.vv-group-wrapper.vv-group-type');
    if (group) group.style.backgroundColor = ${JSON.stringify(Colors.WHITE)};
  })();
  true;`;
}
