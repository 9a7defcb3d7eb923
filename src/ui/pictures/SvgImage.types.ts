export interface SvgImageProps {
  /** The text of an SVG document, wherever it came from: it is only ever looked at. */
  xml: string;
}
