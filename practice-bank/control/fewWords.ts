import type { FastifyInstance, FastifyRequest } from 'fastify';

/**
 * Fields that minimal responses keep, by record type: the name of the field that contains the record, or the last part
 * of the URL. Ids and `true` are always kept. `*` keeps all fields, except in nested records with their own entry here.
 * `**` keeps all fields of nested records as well.
 */
const NEEDED: Record<string, string> = {
  account: 'source state type product features loan_details number routing',
  account_sorting: '*',
  accounts: 'source state type product features loan_details number routing',
  ach_payment: 'amount',
  app_version: 'status',
  approval_requests: 'wire ach_payment scheduled_ach_payment responder',
  atm: 'atmLocation',
  atmLocation: 'coordinates',
  bottom_bar: 'stack_screen_name feature_flags',
  business_permissions: '*',
  address: 'street_address',
  cards: 'network state shipping',
  check_order: 'url headers',
  contacts: 'type numbers',
  coordinates: 'latitude longitude',
  data: 'month transactions',
  document: 'data',
  documents: 'type',
  faqs: 'questions',
  funding_methods: 'type',
  holidays: 'start_time end_time',
  institution: '*',
  limits: '**',
  loan_details: 'minimum_payment',
  locations: 'latitude longitude',
  manifest: '*',
  more_modal: 'section_contents include_login_and_security',
  nonce: 'nonce',
  numbers: 'phone',
  offers: 'location',
  organization_users: 'role',
  password_validators: 'help_text',
  payments: 'state',
  pinwheel_token: 'token',
  product: 'type',
  prompts: 'platforms event_name',
  providers: 'provider_name',
  recipients: 'ach_destination fedwire_destination',
  referral_code: 'referral_code',
  response: 'locations',
  role: '*',
  saved_searches: 'model query',
  scheduled_ach_payment: 'amount',
  section_contents: 'stack_screen_name browser_url vaf_app_client_id feature_flags',
  shipping: 'address',
  support_settings: 'contacts faqs',
  teams: 'name',
  tokens: 'access_token secret refresh_token user',
  transaction: 'alert_key transaction_query delivery_channels',
  transactions: 'amount settled_at',
  urls: 'url headers',
  wire: 'amount state',
  user: 'username org_role business_permissions addresses',
};

/** Returns the 32-bit FNV-1a hash of the text. */
function hash(text: string): number {
  let sum = 0x811c9dc5;
  for (const letter of text) {
    sum = Math.imul(sum ^ (letter.codePointAt(0) ?? 0), 0x01000193) >>> 0;
  }
  return sum;
}

const FIRST_ID = 900_000_000_000_000;
const NUMBERED_ID = /\b90000\d{10}\b/g;

/** Returns the number that replaces a string id in minimal responses. */
const numberId = (id: string) => FIRST_ID + hash(id);

/** Matches the names of fields that contain an id. Some, such as `recipient`, are named after the record. */
const ID_NAME = /(^|_)(uu)?id$|Id$|^(from|to|source|institution)_account$|^recipient$/;

/** Ids that stay strings: transaction ids, because lists are sorted by them, and `*`, which means all records. */
const UNNUMBERED_ID = /^(\d+-\d+|\*|)$/;

function isNumbered(name: string, value: unknown): value is string {
  return ID_NAME.test(name) && typeof value === 'string' && !UNNUMBERED_ID.test(value);
}

/** Replaces string ids in test data by the numeric ids of minimal responses. */
export function numberIds<Value>(value: Value): Value {
  const text = JSON.stringify(value, (name, member) => (isNumbered(name, member) ? String(numberId(member)) : member));
  return JSON.parse(text);
}

const NUMERIC = /^-?\d+(\.\d+)?$/;

function changeType(value: unknown): unknown {
  if (typeof value === 'number') {
    return String(value);
  }
  return typeof value === 'string' && NUMERIC.test(value) ? Number(value) : value;
}

/** After a call of `speakLess()`, omits optional fields from all responses, as a real bank might. */
export function sendMinimalResponses(server: FastifyInstance) {
  const ids = new Map<number, string>();
  let isActive = false;

  const thinOut = (value: unknown, kind: string, place: string): unknown => {
    if (Array.isArray(value)) {
      return value.map((entry, index) => thinOut(entry, kind, `${place}.${index}`));
    }
    if (typeof value === 'string' && ids.has(numberId(value))) {
      return numberId(value);
    }
    return typeof value === 'object' && value !== null ? thinOutRecord(value, kind, place) : value;
  };
  const thinOutRecord = (record: object, kind: string, place: string) => {
    const needed = NEEDED[kind]?.split(' ') ?? [];
    const isWholeThroughout = needed.includes('**');
    const isWhole = isWholeThroughout || needed.includes('*');
    const members = Object.entries(record).map(([name, value]) => {
      const here = `${place}.${name}`;
      const fate = hash(here) % 3;
      if (isNumbered(name, value)) {
        ids.set(numberId(value), value);
        return [name, numberId(value)];
      }
      // At the top level of a response, all records and lists are kept, except `meta` and `links`.
      const isAskedFor = place === kind && typeof value === 'object' && !['meta', 'links'].includes(name);
      const isNeeded = isWhole || isAskedFor || needed.includes(name) || value === true || ID_NAME.test(name);
      if (isNeeded || fate === 0) {
        const isOfSameKind = isWholeThroughout || name === 'results' || (isWhole && !NEEDED[name]);
        const thinned = thinOut(value, isOfSameKind ? kind : name, here);
        return [name, fate === 0 ? changeType(thinned) : thinned];
      }
      return [name, fate === 1 ? null : undefined];
    });
    return Object.fromEntries(members.filter(([, value]) => value !== undefined));
  };
  const findKind = ({ routeOptions }: FastifyRequest) =>
    routeOptions.url?.split('/').findLast((part) => part && !part.startsWith(':')) ?? '';

  server.addHook('preSerialization', async (request, reply, payload) => {
    const isReply = isActive && reply.statusCode < 300 && !request.url.startsWith('/control/');
    return isReply ? thinOut(payload, findKind(request), findKind(request)) : payload;
  });

  return {
    speakLess: () => {
      isActive = true;
    },
    /** Replaces numeric ids in a request by the original string ids. */
    restoreIds: (text: string) => text.replace(NUMBERED_ID, (number) => ids.get(Number(number)) ?? number),
  };
}
