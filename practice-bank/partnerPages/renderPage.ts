/**
 * In the web build, partner pages are in an iframe, where the application can't observe navigation or inject scripts.
 * This script reports clicked links to the application, and runs the scripts that the application sends.
 */
const IFRAME_BRIDGE_SCRIPT = `
if (!window.ReactNativeWebView && parent !== window) {
  addEventListener('click', (event) => {
    const link = event.target.closest('a');
    if (link) {
      event.preventDefault();
      parent.postMessage({ navigateTo: link.href }, '*');
    }
  });
  addEventListener('message', ({ source, data }) => {
    if (source === parent && data.injectedJavaScript) {
      new Function(data.injectedJavaScript)();
    }
  });
}
const tell = (message) => {
  const text = JSON.stringify(message);
  window.ReactNativeWebView ? window.ReactNativeWebView.postMessage(text) : parent.postMessage(text, '*');
};
`;

const STYLE = `
body { margin: 0; padding: 24px; font: 17px/1.5 system-ui, sans-serif; color: #222; background: #f7f4ec }
h1 { font-size: 24px; line-height: 1.25 }
a, button { display: block; box-sizing: border-box; width: 100%; margin: 12px 0; padding: 14px; border: 0; border-radius: 8px;
  font: inherit; text-align: center; text-decoration: none; color: #fff; background: #2f5d50 }
footer { margin-top: 48px; font-size: 14px; color: #555 }
`;

export function escapeHtml(text: string): string {
  return text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);
}

/** Returns a partner's page as HTML. Scripts in `content` can call `tell(message)` to notify the application. */
export function renderPage(title: string, content: string): string {
  return `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)}</title>
<style>${STYLE}</style>
<script>${IFRAME_BRIDGE_SCRIPT}</script>
</head>
<body><h1>${escapeHtml(title)}</h1>${content}<footer>The practice bank stands in for this site.</footer></body>
</html>`;
}
