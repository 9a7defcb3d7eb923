import type { DrawerConfig, DrawerDisplayOptions } from './protocol';

/** What a page says itself comes first, also when it says no. */
export function resolveDisplayOptions(page: DrawerConfig, drawer: DrawerConfig = {}): DrawerDisplayOptions {
  return {
    title: page.title ?? drawer.title ?? '',
    hideTitle: page.hideTitle ?? drawer.hideTitle ?? false,
    hideIcon: page.hideIcon ?? drawer.hideIcon ?? false,
    canGoBack: page.canGoBack ?? drawer.canGoBack ?? false,
    fullScreen: page.fullScreen ?? drawer.fullScreen ?? false,
    disableDefaultBottomPadding: page.disableDefaultBottomPadding ?? drawer.disableDefaultBottomPadding ?? false,
  };
}
