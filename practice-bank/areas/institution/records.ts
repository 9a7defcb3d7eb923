/*
 * Holds the fixed data of the institution: its contact details, the features it offers, the menus
 * of the mobile application, and a small directory of routing numbers. The private record builds
 * on the public one and adds what signed-in members get. `createInstitution` hands out copies of
 * both, so the constants here stay as they are while a bank changes its own records. Other areas
 * read these copies to decide what they allow, such as which products can receive direct deposits.
 */
import type { Cents, InstitutionRecord } from '@/library';
import { formatDollars } from '../../server/money.ts';

/**
 * In cents, so this is $25. The fee that members see, `wire_display_fee`, is derived from it, so a
 * change here reaches both the amount and its text.
 */
export const WIRE_FEE: Cents = 2500;

/** Business days until the money from a deposited check is available. */
export const HOLD_DAYS = 1;

/**
 * Everything here also ends up in `PRIVATE_RECORD`, which spreads it. The reverse isn't true, so a
 * field that only signed-in members should get belongs there. The routing number and the long name
 * also form the first entry of `DIRECTORY`.
 */
const PUBLIC_RECORD: InstitutionRecord = {
  name: 'Maple River',
  long_name: 'Maple River Credit Union',
  short_name: 'Maple River',
  type: 'credit_union',
  deposit_insurer: 'NCUA',
  routing_number: '211370545',
  main_domain: 'mapleriver.example',
  address_1: '14 Mill Street',
  address_2: 'Maple River, VT 05401',
  help_phone: '+18025550114',
  help_email: 'help@mapleriver.example',
  terms_url: 'https://mapleriver.example/terms',
  privacy_url: 'https://mapleriver.example/privacy',
  esign_url: 'https://mapleriver.example/esign',
  include_esign_disclosure_link_on_review_disclosures_page: true,
  rdc_terms_url: 'https://mapleriver.example/mobile-deposit-terms',
  register_url: 'https://mapleriver.example/enroll',
  forgot_password_url: 'https://mapleriver.example/forgot-password',
  features: {
    mobile_enrollment: true,
    mobile_login_switcher: true,
    coop_locator_atm: true,
    coop_locator_branch: true,
    moneypass_locator_atm: true,
    allpoint_locator_atm: true,
  },
};

/**
 * The bar at the bottom is a flat list, while the modal groups its entries into sections. An entry
 * names its target in one of several ways: a screen of the application, a partner's client id, a
 * web address, or a flag such as `is_dacop`. The section for login and security has a flag in
 * place of its own contents. The client id `garden-ledger` has to match the one under `apps` in
 * `PRIVATE_RECORD`, because the authorization route answers with 404 for an id that isn't listed
 * there.
 */
const MOBILE_NAVIGATION: InstitutionRecord['mobile_navigation'] = {
  bottom_bar: [
    { stack_screen_name: 'Feed', icon_name: 'home', display_name: 'Home' },
    { stack_screen_name: 'AnyTransfer', icon_name: 'transfer-arrows', display_name: 'Transfer' },
    { stack_screen_name: 'AnyDeposit', icon_name: 'camera', display_name: 'Deposit', feature_flags: ['rdc'] },
    { stack_screen_name: 'MoreModal', icon_name: 'menu', display_name: 'More' },
  ],
  more_modal: [
    {
      section_name: 'Accounts and cards',
      icon_name: 'credit-card',
      section_contents: [
        { display_name: 'Accounts', stack_screen_name: 'AccountList', include_chevron: true },
        { display_name: 'Find a transaction', stack_screen_name: 'Transactions', include_chevron: true },
        { display_name: 'Cards', stack_screen_name: 'Cards', include_chevron: true },
        { display_name: 'Recipients', stack_screen_name: 'ManageRecipients', include_chevron: true },
        {
          display_name: 'Deposit history',
          stack_screen_name: 'Deposits',
          include_chevron: true,
          feature_flags: ['rdc'],
        },
        { display_name: 'Statements', stack_screen_name: 'Statements', include_chevron: true },
        { display_name: 'Direct deposit', stack_screen_name: 'DirectDeposit', feature_flags: ['direct_deposit'] },
      ],
    },
    {
      section_name: 'Services',
      icon_name: 'trending-up',
      section_contents: [
        { display_name: 'Trends', stack_screen_name: 'Trends', include_chevron: true },
        { display_name: 'Garden Ledger', vaf_app_client_id: 'garden-ledger' },
        { display_name: 'Open an account', is_dacop: true },
      ],
    },
    { section_name: 'Login and security', icon_name: 'lock', include_login_and_security: true },
    {
      section_name: 'Settings',
      icon_name: 'settings',
      section_contents: [
        { display_name: 'Profile', stack_screen_name: 'ProfileEdit', include_chevron: true },
        { display_name: 'Linked accounts', stack_screen_name: 'AccountManagement', include_chevron: true },
        { display_name: 'Alerts', stack_screen_name: 'AlertsMenu', include_chevron: true },
        {
          display_name: 'Paperless statements',
          stack_screen_name: 'PaperlessStatementsSetting',
          include_chevron: true,
        },
      ],
    },
    {
      section_name: 'Help',
      icon_name: 'help-circle',
      section_contents: [
        { display_name: 'Messages', stack_screen_name: 'Support', include_chevron: true },
        { display_name: 'Help center', stack_screen_name: 'HelpCenter', include_chevron: true },
        { display_name: 'Branches and cash machines', stack_screen_name: 'Locator', include_chevron: true },
        { display_name: 'Our website', browser_url: 'https://mapleriver.example', use_device_browser: true },
      ],
    },
  ],
};

/**
 * The order matters: the public record is spread first, so that fields below can replace its
 * values. `features` is replaced as a whole, which is why the public features are spread again
 * inside it; without that, `mobile_enrollment` and the locator flags would be lost for signed-in
 * members. Units differ within this code: `WIRE_FEE` is in cents, but the limits of a business are
 * in dollars. An `ach_push` limit of 5000 per day and 20000 per 30 days means that four days at
 * the full amount use up the longer period.
 */
const PRIVATE_RECORD: InstitutionRecord = {
  ...PUBLIC_RECORD,
  announcement: 'We never call to ask for your password or a code.',
  ach_allows_push: true,
  ach_allows_pull: true,
  ach_terms_url: 'https://mapleriver.example/electronic-transfers',
  sudo_mode_required_for_add_external_account: true,
  wire_reason_types: ['Goods', 'Services', 'Purchase of property'],
  sudo_mode_required_for_sensitive_card_info: true,
  has_mailing_address: true,
  account_alerts_eligible_product_types: ['checking', 'savings', 'money_market'],
  require_viewing_sample_pdf_for_paperless_enrollment: true,
  wire_display_fee: formatDollars(WIRE_FEE),
  direct_deposit_eligible_product_types: ['checking', 'savings'],
  referral_offer_text: 'Bring a friend to Maple River, and you both get $50.',
  referral_additional_offer_text: 'Your friend has 60 days to receive a direct deposit of $500 or more.',
  referral_terms_url: 'https://mapleriver.example/referral-terms',
  referral_share_message: 'Bank with me at Maple River! My code is {referral_code}.',
  referral_new_customer_url: 'https://mapleriver.example/join?code={referral_code}',
  ach_business_description: 'PAYMENT',
  ach_payment_disclosure: 'ACH payments reach the recipient within three business days.',
  transfer_disclosure:
    'Money reaches another bank on the third business day. See the [transfer agreement](https://mapleriver.example/transfers).',
  rdc_info: 'Checks that reach us by 9 pm are reviewed the same day.',
  rdc_instructions: 'Sign the back, and write “For mobile deposit at Maple River” below your name.',
  features: {
    ...PUBLIC_RECORD.features,
    hold_days: { rdc_hold_days: HOLD_DAYS },
    ach: true,
    transfers: true,
    transfers_redesign: true,
    internal_transfers: true,
    edit_scheduled_transfers: true,
    fednow_send: true,
    p2p: 'm2m',
    olb_allow_add_member: true,
    bill_pay: true,
    wires: true,
    statements: true,
    paperless_statement_unenrollment: true,
    rdc: true,
    stop_payment: true,
    check_order: true,
    user_message_uploads: true,
    account_membership: true,
    enhanced_alerts: true,
    periodic_alerts: true,
    push_notifications: true,
    address_change: true,
    can_change_email: true,
    can_change_username: true,
    phone_change: true,
    mobile_link_account_v2: true,
    recent_wires_consumer: true,
    recent_wires_business: true,
    dual_approval: true,
    ach_dual_approvals: true,
    ach_payments: true,
    ach_payments_scheduled: true,
    ach_payments_description_field: true,
    allowed_std_ent_cls_codes: ['CCD', 'PPD', 'CTX'],
    mobile_ach_dual_approvals: true,
    mobile_card_controls: true,
    mobile_card_controls_replace: true,
    mobile_enable_sensitive_card_info: true,
    mobile_card_travel_notes: true,
    mobile_enable_card_atm_limit: true,
    mobile_enable_card_pos_limit: true,
    card_max_request_limits: { atm: 1000, pos: 5000 },
    personal_banking: true,
    business_banking: true,
    business_subuser_limits: true,
    // Limits of a business in dollars, per 1 or 30 days.
    limits: { ach_push: { 1: 5000, 30: 20000 }, wire: { 1: 25000 }, unverified_ach_push: { 1: 5000, 30: 20000 } },
  },
  apps: [
    {
      uuid: 'app-garden-ledger',
      client_id: 'garden-ledger',
      name: 'Garden Ledger',
      tagline: 'A budget that grows with you',
      description: 'Plan what you spend, month by month.',
      image: 'sun',
      display_in_feed: true,
      scopes: { accounts: 'See your accounts and what is on them', transactions: 'Read your transactions' },
    },
  ],
  mobile_navigation: MOBILE_NAVIGATION,
  banking_menus: {
    transfer: {
      options: ['funds', 'bill_pay', 'p2p', 'wires', 'ach_payments', 'zelle', 'loan'].map((type) => ({ type })),
    },
  },
};

/** Returns the institution's public record, and its record for signed-in members. */
export function createInstitution() {
  // A deep copy, so that changing a nested value, such as a feature, affects neither the constants
  // nor the records of another call. The two records share no objects either: a feature that is
  // switched off in `publicRecord` stays on in `privateRecord` until it is changed there too.
  return structuredClone({ publicRecord: PUBLIC_RECORD, privateRecord: PRIVATE_RECORD });
}

/**
 * Maps routing numbers to names, starting with the institution itself, so that its own number is
 * found like that of any other bank. The keys are text because numbers would lose the leading zero
 * of 011600033. The first entry comes from the constant, so changes to a copy from
 * `createInstitution` don't show up here.
 */
const DIRECTORY = new Map([
  [PUBLIC_RECORD.routing_number, PUBLIC_RECORD.long_name],
  ['011600033', 'Onion River Bank'],
  ['011600062', 'Lakeside Bank'],
]);

/**
 * Needs the exact nine digits, as nothing is trimmed or reformatted before the lookup. An unknown
 * number gives undefined instead of an error, so callers have to decide what that means for them.
 */
export function findInstitutionName(routingNumber: string): string | undefined {
  return DIRECTORY.get(routingNumber);
}
