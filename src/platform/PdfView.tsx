import { type ComponentRef, useEffect, useEffectEvent, useId, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import NativePdf, { Commands } from 'react-native-pdf/fabric/RNPDFPdfNativeComponent';
import { copyDocument, deleteDocumentCopies } from './documentCopies';
import type { PdfViewProps } from './PdfView.types';

/** The native view knows no defaults. A property that changes would make it load the document anew. */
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

/** The native view reads files only. What it shows lies in one for as long as the view is there. */
export function PdfView({ ref, uri, onLoadComplete, onPageChanged, onError, style, testID }: PdfViewProps) {
  const folder = `shown${useId().replace(/\W/g, '')}`;
  const [path, setPath] = useState<string>();
  const view = useRef<ComponentRef<typeof NativePdf>>(null);
  useImperativeHandle(ref, () => ({
    showPage: (page) => view.current && Commands.setNativePage(view.current, page),
  }));

  const fail = useEffectEvent(() => onError?.());
  useEffect(() => {
    let isGone = false;
    const copying = copyDocument(uri, folder, 'document.pdf').then(
      (copy) => !isGone && setPath(decodeURIComponent(copy.uri.replace('file://', ''))),
      () => !isGone && fail(),
    );
    return () => {
      isGone = true;
      copying.finally(() => deleteDocumentCopies(folder));
    };
  }, [uri, folder]);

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
      {path && (
        <NativePdf
          {...SETTINGS}
          ref={view}
          testID={testID}
          path={path}
          onChange={({ nativeEvent }) => tell(nativeEvent.message)}
          style={FILL}
        />
      )}
    </View>
  );
}
