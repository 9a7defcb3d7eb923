import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface PdfViewHandle {
  /** Pages count from 1. */
  showPage(page: number): void;
}

export interface PdfViewProps {
  /** A data address, the address of a file on the phone, or a web address. */
  uri: string;
  onLoadComplete?(pageCount: number): void;
  /** The member has turned to another page, or `showPage` has. */
  onPageChanged?(page: number): void;
  /** The document can't be had, or it is none. */
  onError?(): void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  ref?: Ref<PdfViewHandle>;
}
