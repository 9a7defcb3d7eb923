import type { ScreenProps } from '@/hooks/navigation/routes';
import { PdfDocument } from './PdfDocument';
import { usePDFScreenContainer } from './usePDFScreenContainer';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    PDF: {
      source: { uri: string };
      screenTitle?: string;
      /** If undefined, the screen has no share button. */
      shareFileProps?: {
        filename: string;
        /** Title of the phone's share sheet. */
        message?: string;
      };
      showPageNavigationBar?: boolean;
    };
  }
}

export function PDFScreen({ route: { params } }: ScreenProps<'PDF'>) {
  usePDFScreenContainer(params);
  return <PdfDocument uri={params.source.uri} hasPageToolbar={params.showPageNavigationBar} />;
}
