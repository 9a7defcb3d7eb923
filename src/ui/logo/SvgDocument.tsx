import { SvgCssUri } from 'react-native-svg/css';

/** Stable reference, because a new error handler would reload the document. */
function ignoreError(): void {}

/** Fills its container with an SVG document. The container stays empty if the document can't be loaded. */
export function SvgDocument({ uri }: { uri: string }) {
  return <SvgCssUri uri={uri} width="100%" height="100%" preserveAspectRatio="xMidYMid meet" onError={ignoreError} />;
}
