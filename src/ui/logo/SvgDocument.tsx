import { SvgCssUri } from 'react-native-svg/css';

/** One function for good, for the document is loaded again with every new one. */
function ignoreError(): void {}

/** Fills its frame with an SVG document, and leaves it empty when the document can't be loaded. */
export function SvgDocument({ uri }: { uri: string }) {
  return <SvgCssUri uri={uri} width="100%" height="100%" preserveAspectRatio="xMidYMid meet" onError={ignoreError} />;
}
