import { createRecordReader } from '../../requests/createRecordReader';

/** Screens that a promotion can link to. All other promotions link to a web page. */
export const MarketingLinkEnum = {
  DACOP: 'dacop',
  SettingsAlerts: 'settings_alerts',
  SettingsPaperless: 'settings_paperless',
  DirectDeposit: 'direct_deposit',
} as const;

export interface MarketingTarget {
  icon?: string;
  title?: string;
  body?: string;
  linkText?: string;
  linkEnum?: string;
}

/** Link target of a promotion: a URL, and a `MarketingLinkEnum` value if the link opens a screen instead of the URL. */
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
