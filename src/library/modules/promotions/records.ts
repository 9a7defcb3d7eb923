import { createRecordReader } from '../../requests/createRecordReader';

/** The screens that a promotion can lead to. Anything else leads to a web address. */
export const MarketingLinkEnum = {
  DACOP: 'dacop',
  SettingsAlerts: 'settings_alerts',
  SettingsPaperless: 'settings_paperless',
  DirectDeposit: 'direct_deposit',
} as const;

/** What fills a slot for the member. */
export interface MarketingTarget {
  icon?: string;
  title?: string;
  body?: string;
  linkText?: string;
  linkEnum?: string;
}

/** Where a tap on it leads. */
export interface MarketingDestination {
  destination?: string;
  link_enum?: string;
}

export const readTarget = createRecordReader<MarketingTarget>({
  'icon?': 'text',
  'title?': 'text',
  'body?': 'text',
  'linkText?': 'text',
  'linkEnum?': 'text',
});

export const readDestination = createRecordReader<MarketingDestination>({
  'destination?': 'text',
  'link_enum?': 'text',
});
