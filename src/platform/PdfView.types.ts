import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PdfViewHandle {
  /** Scrolls to a page. The first page is 1. */
  showPage(page: number): void;
}

export interface PdfViewProps {
  /** A `data:`, `file:` or web URL. */
  uri: string;
  onLoadComplete?(pageCount: number): void;
  /** Called when the member or `showPage` has changed the page. */
  onPageChanged?(page: number): void;
  /** Called if the document can't be loaded or isn't a PDF. */
  onError?(): void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  ref?: Ref<PdfViewHandle>;
}
