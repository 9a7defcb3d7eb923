import { createRecordReader, isRecord } from '../../requests/createRecordReader';

/** A tab at the bottom of the screen. */
export interface BottomBarItem {
  /** The name of the tab's screen in the application. */
  stack_screen_name: string;
  icon_name: string;
  display_name: string;
  /** The item is shown when one of these is on, or when it names none. */
  feature_flags?: string[];
}

/** An entry of the More menu. What it opens is told by which of its members are there. */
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

/** A block of the More menu: the one about login and security, or a list of entries. */
export interface MoreBlock {
  section_name: string;
  icon_name: string;
  /** Whatever its value: only the block about login and security has it. */
  include_login_and_security?: unknown;
  section_contents?: MoreItem[];
}

/** How the institution arranges the application for its members, in its own words. */
export interface MobileNavigation {
  bottom_bar?: BottomBarItem[];
  more_modal?: MoreBlock[];
}

/** Texts are translated by their place in the institution's lists, so what is no entry keeps its place as an empty one. */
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
