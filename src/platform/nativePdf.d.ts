/**
 * The native component is imported directly, because the package's main module loads an HTTP client that trusts every
 * certificate.
 */
declare module 'react-native-pdf/fabric/RNPDFPdfNativeComponent' {
  import type { ComponentRef } from 'react';
  import type { HostComponent, NativeSyntheticEvent, ViewProps } from 'react-native';

  interface NativePdfProps extends ViewProps {
    path: string;
    page: number;
    scale: number;
    minScale: number;
    maxScale: number;
    /** 0 fits the width, 1 the height, 2 both. */
    fitPolicy: number;
    spacing: number;
    scrollEnabled: boolean;
    showsVerticalScrollIndicator: boolean;
    enableAntialiasing: boolean;
    enableAnnotationRendering: boolean;
    enableDoubleTapZoom: boolean;
    /** `message` contains the event name and its values, separated by "|". */
    onChange(event: NativeSyntheticEvent<{ message?: string }>): void;
  }

  const NativePdf: HostComponent<NativePdfProps>;
  export default NativePdf;
  export const Commands: { setNativePage(view: ComponentRef<typeof NativePdf>, page: number): void };
}
