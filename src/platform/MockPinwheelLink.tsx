import type { PinwheelLinkProps } from './PinwheelLink.types';
import { WebPage } from './WebPage';
import type { WebPageMessage } from './WebPage.types';

/** An error page with a "Close" button, for builds without the Pinwheel SDK. */
const NO_KIT = `<!doctype html>
<html lang="en">
<meta name="viewport" content="width=device-width">
<title>Not available</title>
<body style="margin: 0; padding: 24px; font: 17px/1.5 system-ui, sans-serif; color: #333">
<p>Your provider can’t be reached from this device.</p>
<button style="width: 100%; padding: 12px; border: 1px solid; border-radius: 24px; background: none; font: inherit" onclick="tell({ event: 'exit' })">Close</button>
<script>
const tell = (message) => {
  const text = JSON.stringify(message);
  window.ReactNativeWebView ? window.ReactNativeWebView.postMessage(text) : parent.postMessage(text, '*');
};
tell({ event: 'error', code: 'noKit', message: 'This build has no kit.' });
</script>`;

/**
 * Replaces the Pinwheel SDK in builds without it. Link tokens of the practice bank are URLs of pages that simulate
 * Pinwheel.
 */
export function MockPinwheelLink({ linkToken, onSuccess, onError, onExit, style }: PinwheelLinkProps) {
  const hear = ({ nativeEvent }: WebPageMessage) => {
    const { event, code, message } = JSON.parse(nativeEvent.data);
    if (event === 'success') {
      onSuccess();
    } else if (event === 'error') {
      onError({ code, message });
    } else if (event === 'exit') {
      onExit();
    }
  };
  const source = /^https?:/.test(linkToken) ? { uri: linkToken } : { html: NO_KIT };
  return <WebPage source={source} onMessage={hear} style={style} testID="pinwheel" />;
}
