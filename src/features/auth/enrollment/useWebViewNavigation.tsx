import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { useNavigate } from '@/hooks/navigation/useNavigate';
import { useDebounce } from '@/hooks/useDebounce';
import type { WebPageHandle, WebPageLoad } from '@/platform/WebPage.types';
import { BackButton } from '@/ui/header/BackButton';
import { Colors } from '@/ui/theme/Colors';

const LEAVE_DELAY_MS = 400;

/**
 * Makes the header's back button go back within the web page first. URLs for which `shouldClose` returns true aren't
 * loaded, but close the screen.
 */
export function useWebViewNavigation(shouldClose: (url: string) => boolean) {
  const { setOptions } = useNavigation();
  const { goBack } = useNavigate();
  const leaveSoon = useDebounce(goBack, LEAVE_DELAY_MS);
  const ref = useRef<WebPageHandle>(null);
  const page = useRef({ isLoading: false, canGoBack: false, isClosing: false });

  useLayoutEffect(() => {
    const stepBack = () => {
      const { isLoading, canGoBack } = page.current;
      if (!isLoading) {
        (canGoBack && ref.current ? ref.current : { goBack }).goBack();
      }
    };
    setOptions({
      headerLeft: () => <BackButton onPress={stepBack} />,
      headerStyle: { backgroundColor: Colors.NEUTRAL_GREY },
    });
  }, [setOptions, goBack]);

  return {
    ref,
    onLoadStart() {
      page.current.isLoading = true;
    },
    onLoadEnd() {
      page.current.isLoading = false;
    },
    onNavigationStateChange({ canGoBack }: { canGoBack: boolean }) {
      page.current.canGoBack = canGoBack;
    },
    onShouldStartLoadWithRequest({ url, isTopFrame }: WebPageLoad): boolean {
      // A redirect can call this function several times, but the screen must only close once. Iframes never close it.
      if (!page.current.isClosing && isTopFrame !== false && shouldClose(url)) {
        page.current.isClosing = true;
        leaveSoon();
      }
      return !page.current.isClosing;
    },
  };
}
