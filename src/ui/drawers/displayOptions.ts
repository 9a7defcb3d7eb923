import type { DrawerConfig, DrawerDisplayOptions } from './protocol';

/** Merges the options of a page and its drawer. Page options take precedence, even if they are false. */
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
