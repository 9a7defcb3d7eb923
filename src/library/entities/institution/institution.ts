/*
 * Defines the shape of an institution's settings and builds the reader that turns an untyped value
 * into them. The interfaces serve the compiler, while the two readers at the end name the same
 * fields again with a kind for each, so both lists have to be kept in step. The reader for one
 * application and the one for the mobile navigation are nested in the reader for the institution.
 * The slice stores an `InstitutionRecord` as a whole, and the selectors look up the embedded
 * applications in it.
 */
import { createRecordReader } from '../../requests/createRecordReader';
import { type MobileNavigation, readMobileNavigation } from './mobileNavigation';

/** An embedded third-party application. */
export interface VAFApp {
  uuid: string;
  client_id: string;
  /**
   * Also the key in `selectVAFItems`, so it has to be unique within `apps` for each application to
   * be found there.
   */
  name: string;
  tagline?: string;
  image?: string;
  description?: string;
  display_in_feed?: boolean;
  /** Descriptions of the requested permissions, by scope. */
  scopes?: Record<string, string>;
  has_own_layout?: boolean;
  is_velto_function?: boolean;
  use_device_browser?: boolean;
}

/** Contact details, legal links and settings. A missing list counts as empty, and a missing flag as false. */
export interface InstitutionRecord {
  /**
   * Every field of this interface is optional, so `{}` is a valid record. The slice starts with
   * it, and `selectInstitution` returns null as long as the record has no keys.
   */
  name?: string;
  long_name?: string;
  short_name?: string;
  /**
   * The union is a promise to the compiler: the reader declares this field as plain 'text', which
   * doesn't name the two values.
   */
  type?: 'bank' | 'credit_union';
  deposit_insurer?: 'FDIC' | 'NCUA';
  routing_number?: string;
  main_domain?: string;
  address_1?: string;
  address_2?: string;
  address_3?: string;

  help_phone?: string;
  help_email?: string;
  chat_url?: string;
  agentiq_chat_domain?: string;
  facebook?: string;
  twitter?: string;
  instagram?: string;
  linkedin?: string;

  terms_url?: string;
  privacy_url?: string;
  rdc_terms_url?: string;
  esign_url?: string;
  include_esign_disclosure_link_on_review_disclosures_page?: boolean;
  ach_terms_url?: string;
  register_url?: string;
  /** URL of the online banking website. */
  banking_url?: string;
  require_viewing_sample_pdf_for_paperless_enrollment?: boolean;
  forgot_password_url?: string;
  prompt_account_number?: boolean;

  /** Ignored if the user's record has `features` too. */
  features?: Record<string, unknown>;
  apps?: VAFApp[];
  mobile_navigation?: MobileNavigation;
  /**
   * The reader declares this as a 'record' without describing its content, so the values stay
   * `unknown` and have to be checked where they are used.
   */
  banking_menus?: Record<string, unknown>;
  announcement?: string;

  ach_allows_push?: boolean;
  ach_allows_pull?: boolean;
  /** Unix timestamp in seconds. */
  ach_next_cutoff?: number;
  ach_business_description?: string;
  ach_use_available_balance_for_scheduled_push?: boolean;
  disable_daily_transfer?: boolean;
  disable_semimonthly_transfer?: boolean;
  wire_reason_types?: string[];
  /**
   * The fee can be text or a number, so code that formats it or calculates with it has to handle
   * both.
   */
  wire_display_fee?: string | number;
  loan_pay_by_card_fee?: string | number;
  business_account_holder_uses_consumer_bill_pay?: boolean;
  external_accounts_allows_business_purpose?: boolean;
  has_check_micr_hidden_from_external_accounts?: boolean;
  stoppayment_info?: string;

  // Markdown texts for the payment forms.
  transfer_disclosure?: string;
  instant_transfer_disclosure?: string;
  wire_info?: string;
  wire_disclosure?: string;
  ach_payment_disclosure?: string;

  /**
   * Each of these four flags covers one action independently. Because a missing flag counts as
   * false, the extra step applies only where the institution has turned it on.
   */
  sudo_mode_required_for_wires?: boolean;
  sudo_mode_required_for_ach_payments?: boolean;
  sudo_mode_required_for_add_external_account?: boolean;
  sudo_mode_required_for_sensitive_card_info?: boolean;

  direct_deposit_provider?: string;
  direct_deposit_eligible_product_types?: string[];
  account_alerts_eligible_product_types?: string[];
  travel_notes_excluded_countries?: string[];
  rdc_info?: string;
  rdc_instructions?: string;
  has_mailing_address?: boolean;
  digital_account_opening_url?: string;
  referral_offer_text?: string;
  referral_additional_offer_text?: string;
  referral_share_message?: string;
  referral_new_customer_url?: string;
  referral_terms_url?: string;
  mobile_savvy_money_css_override?: string;
}

/**
 * Must be declared before `readInstitution`, which uses this constant as soon as the module is
 * evaluated. A question mark at the end of a key marks a field that is optional in the interface.
 * The '*' in `scopes` stands for every key, because the names of the scopes aren't known in
 * advance.
 */
const readVAFApp = createRecordReader<VAFApp>({
  uuid: 'id',
  client_id: 'id',
  name: 'label',
  'tagline?': 'text',
  'image?': 'text',
  'description?': 'text',
  'display_in_feed?': 'flag',
  'scopes?': { '*': 'text' },
  'has_own_layout?': 'flag',
  'is_velto_function?': 'flag',
  'use_device_browser?': 'flag',
});

/**
 * A kind in brackets describes the elements of a list, and a reader can take the place of a kind,
 * as with `readVAFApp` for each application. A new field of `InstitutionRecord` needs an entry
 * here under the same name, followed by the question mark.
 */
export const readInstitution = createRecordReader<InstitutionRecord>({
  'name?': 'text',
  'long_name?': 'text',
  'short_name?': 'text',
  'type?': 'text',
  'deposit_insurer?': 'text',
  'routing_number?': 'text',
  'main_domain?': 'text',
  'address_1?': 'text',
  'address_2?': 'text',
  'address_3?': 'text',
  'help_phone?': 'text',
  'help_email?': 'text',
  'chat_url?': 'text',
  'agentiq_chat_domain?': 'text',
  'facebook?': 'text',
  'twitter?': 'text',
  'instagram?': 'text',
  'linkedin?': 'text',
  'terms_url?': 'text',
  'privacy_url?': 'text',
  'rdc_terms_url?': 'text',
  'esign_url?': 'text',
  'include_esign_disclosure_link_on_review_disclosures_page?': 'flag',
  'ach_terms_url?': 'text',
  'register_url?': 'text',
  'banking_url?': 'text',
  'require_viewing_sample_pdf_for_paperless_enrollment?': 'flag',
  'forgot_password_url?': 'text',
  'prompt_account_number?': 'flag',
  'features?': 'record',
  'apps?': [readVAFApp],
  'mobile_navigation?': readMobileNavigation,
  'banking_menus?': 'record',
  'announcement?': 'text',
  'ach_allows_push?': 'flag',
  'ach_allows_pull?': 'flag',
  'ach_next_cutoff?': 'number',
  'ach_business_description?': 'text',
  'ach_use_available_balance_for_scheduled_push?': 'flag',
  'disable_daily_transfer?': 'flag',
  'disable_semimonthly_transfer?': 'flag',
  'wire_reason_types?': ['text'],
  'wire_display_fee?': 'text or number',
  'loan_pay_by_card_fee?': 'text or number',
  'business_account_holder_uses_consumer_bill_pay?': 'flag',
  'external_accounts_allows_business_purpose?': 'flag',
  'has_check_micr_hidden_from_external_accounts?': 'flag',
  'stoppayment_info?': 'text',
  'transfer_disclosure?': 'text',
  'instant_transfer_disclosure?': 'text',
  'wire_info?': 'text',
  'wire_disclosure?': 'text',
  'ach_payment_disclosure?': 'text',
  'sudo_mode_required_for_wires?': 'flag',
  'sudo_mode_required_for_ach_payments?': 'flag',
  'sudo_mode_required_for_add_external_account?': 'flag',
  'sudo_mode_required_for_sensitive_card_info?': 'flag',
  'direct_deposit_provider?': 'text',
  'direct_deposit_eligible_product_types?': ['text'],
  'account_alerts_eligible_product_types?': ['text'],
  'travel_notes_excluded_countries?': ['text'],
  'rdc_info?': 'text',
  'rdc_instructions?': 'text',
  'has_mailing_address?': 'flag',
  'digital_account_opening_url?': 'text',
  'referral_offer_text?': 'text',
  'referral_additional_offer_text?': 'text',
  'referral_share_message?': 'text',
  'referral_new_customer_url?': 'text',
  'referral_terms_url?': 'text',
  'mobile_savvy_money_css_override?': 'text',
});
