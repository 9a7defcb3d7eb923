/** The package's own entry would also load a client of its own for requests, which trusts every certificate. */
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
    /** The name of what happened and its details, with a bar between them. */
    onChange(event: NativeSyntheticEvent<{ message?: string }>): void;
  }

  const NativePdf: HostComponent<NativePdfProps>;
  export default NativePdf;
  export const Commands: { setNativePage(view: ComponentRef<typeof NativePdf>, page: number): void };
}
