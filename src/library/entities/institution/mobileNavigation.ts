import { createRecordReader, isRecord } from '../../requests/createRecordReader';

export interface BottomBarItem {
  /** Route name of the tab's screen. */
  stack_screen_name: string;
  icon_name: string;
  display_name: string;
  /** The tab is shown if one of these features is enabled, or if none is given. */
  feature_flags?: string[];
}

/**
 * An entry of the More menu. The optional fields determine whether it opens a screen, a URL or an embedded application.
 */
export interface MoreItem {
  display_name: string;
  include_chevron?: boolean;
  feature_flags?: string[];
  stack_screen_name?: string;
  browser_url?: string;
  use_device_browser?: boolean;
  webview_config?: Record<string, unknown>;
  is_dacop?: boolean;
  vaf_app_client_id?: string;
}

/** A section of the More menu: login and security, or a list of entries. */
export interface MoreBlock {
  section_name: string;
  icon_name: string;
  /** Present only in the login and security section. The value is irrelevant. */
  include_login_and_security?: unknown;
  section_contents?: MoreItem[];
}

/** The institution's configuration of the tab bar and the More menu. */
export interface MobileNavigation {
  bottom_bar?: BottomBarItem[];
  more_modal?: MoreBlock[];
}

/** Keeps an invalid entry as an empty one, because translations refer to entries by index. */
function keepUnreadableEntries<Entry>(read: (value: unknown) => Entry): (value: unknown) => Entry {
  return (value) => read(isRecord(value) ? value : {});
}

const readBottomBarItem = createRecordReader<BottomBarItem>({
  stack_screen_name: 'label',
  icon_name: 'label',
  display_name: 'label',
  'feature_flags?': ['text'],
});

const readMoreItem = createRecordReader<MoreItem>({
  display_name: 'label',
  'include_chevron?': 'flag',
  'feature_flags?': ['text'],
  'stack_screen_name?': 'text',
  'browser_url?': 'text',
  'use_device_browser?': 'flag',
  'webview_config?': 'record',
  'is_dacop?': 'flag',
  'vaf_app_client_id?': 'id',
});

const readMoreBlock = createRecordReader<MoreBlock>({
  section_name: 'label',
  icon_name: 'label',
  'include_login_and_security?': 'anything',
  'section_contents?': [keepUnreadableEntries(readMoreItem)],
});

export const readMobileNavigation = createRecordReader<MobileNavigation>({
  'bottom_bar?': [keepUnreadableEntries(readBottomBarItem)],
  'more_modal?': [keepUnreadableEntries(readMoreBlock)],
});
