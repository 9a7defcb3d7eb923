/*
 * Sets the header of the PDF screen from its parameters: the title, if there is one, and a share
 * button, if there is a filename.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import type { ScreenParameters } from '@/hooks/navigation/routes';
import { ShareButton } from '@/ui/header/ShareButton';

export function usePDFScreenContainer({ source, screenTitle, shareFileProps }: ScreenParameters['PDF']): void {
  const { setOptions } = useNavigation();
  const { uri } = source;
  const { filename, message } = shareFileProps ?? {};
  // Depends on the single strings, because a new but equal `shareFileProps` object would otherwise
  // set the header again.
  useLayoutEffect(() => {
    if (screenTitle) {
      setOptions({ headerTitle: screenTitle });
    }
    const shareOptions = { filename, type: 'application/pdf', title: message };
    const headerRight = () => <ShareButton testID="document-share" assetUri={uri} shareOptions={shareOptions} />;
    setOptions({ headerRight: filename === undefined ? undefined : headerRight });
  }, [setOptions, uri, screenTitle, filename, message]);
}
