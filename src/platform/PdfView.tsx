import { type ComponentRef, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import NativePdf, { Commands } from 'react-native-pdf/fabric/RNPDFPdfNativeComponent';
import type { PdfViewProps } from './PdfView.types';
import { useTemporaryCopy } from './useTemporaryCopy';

/** Required, because the native view has no default values. Changing one of them would reload the document. */
const SETTINGS = {
  page: 1,
  scale: 1,
  minScale: 1,
  maxScale: 3,
  fitPolicy: 0,
  spacing: 10,
  scrollEnabled: true,
  showsVerticalScrollIndicator: true,
  enableAntialiasing: true,
  enableAnnotationRendering: true,
  enableDoubleTapZoom: true,
};

const FILL = { flex: 1 };

/** Displays a temporary copy of the document, because the native view can only read local files. */
export function PdfView({ ref, uri, onLoadComplete, onPageChanged, onError, style, testID }: PdfViewProps) {
  const copyUri = useTemporaryCopy(uri, 'document.pdf', onError);
  const view = useRef<ComponentRef<typeof NativePdf>>(null);
  useImperativeHandle(ref, () => ({
    showPage: (page) => view.current && Commands.setNativePage(view.current, page),
  }));

  const tell = (message = '') => {
    const [event, value] = message.split('|');
    if (event === 'loadComplete') {
      onLoadComplete?.(Number(value));
    } else if (event === 'pageChanged') {
      onPageChanged?.(Number(value));
    } else if (event === 'error') {
      onError?.();
    }
  };
  return (
    <View style={style}>
      {copyUri && (
        <NativePdf
          {...SETTINGS}
          ref={view}
          testID={testID}
          path={decodeURIComponent(copyUri.replace('file://', ''))}
          onChange={({ nativeEvent }) => tell(nativeEvent.message)}
          style={FILL}
        />
      )}
    </View>
  );
}
