export interface SvgImageProps {
  /** SVG document from any source. Scripts in the document don't run. */
  xml: string;
}
