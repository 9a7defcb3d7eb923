import type { ScreenProps } from '@/hooks/navigation/routes';
import { PdfDocument } from './PdfDocument';
import { usePDFScreenContainer } from './usePDFScreenContainer';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    PDF: {
      source: { uri: string };
      screenTitle?: string;
      /** Without it the document can't be shared. */
      shareFileProps?: {
        filename: string;
        /** Says on the phone's share sheet what is shared. */
        message?: string;
      };
      showPageNavigationBar?: boolean;
    };
  }
}

/** Any document that a feature wants to show. */
export function PDFScreen({ route: { params } }: ScreenProps<'PDF'>) {
  usePDFScreenContainer(params);
  return <PdfDocument uri={params.source.uri} hasPageToolbar={params.showPageNavigationBar} />;
}
