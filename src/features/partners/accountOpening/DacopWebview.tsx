import type { ScreenProps } from '@/hooks/navigation/routes';
import { WebView } from '@/ui/webPages/WebView';
import { useDacopWebview } from './useDacopWebview';

declare module '@/hooks/navigation/routes' {
  interface ScreenParameters {
    DacopWebview: { url: string };
  }
}

/** Page for opening another account at the institution. Links to other sites open in the browser. */
export function DacopWebview({ route }: ScreenProps<'DacopWebview'>) {
  const { url } = route.params;
  const page = useDacopWebview(url);
  return <WebView {...page} source={{ uri: url }} bounces={false} testID="account-opening" />;
}
