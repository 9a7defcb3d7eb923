export { useDacopService } from './accountOpening/useDacopService';
export { MxWidget } from './aggregation/MxWidget';
export { DirectDepositTile } from './directDeposit/DirectDepositTile';
export { useAuthorizeVafApp, useSignedUrlRequest } from './embeddedApps/useAuthorizeVafApp';
export type { WebviewParams } from './webview/WebViewScreen';
export { doUrlsHaveSameOrigin, EXTERNAL_LAUNCH_PARAM, isWebUrl, openInBrowser } from './webview/webAddresses';
export { ZelleLauncher } from './zelle/ZelleLauncher';
export { ZelleLogo } from './zelle/ZelleLogo';
