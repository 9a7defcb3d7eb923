/*
 * Seeds the people and businesses that can be paid. The samples cover the cases that matter for
 * payments: ACH details only, wire details only, and neither, where null means that there are no
 * such details. The list goes to the shared record store, through which the routes find, add,
 * change and remove recipients.
 */
import type { entities } from '@/library';
import type { Bank } from '../../bank.ts';
import { createRecords } from '../../server/records.ts';
import { ORGANISATION } from '../members/records.ts';

type Recipient = entities.recipients.RecipientRecord;

const RECIPIENTS: Recipient[] = [
  {
    id: 'recipient-mill',
    name: 'Winooski Mill',
    nickname: '',
    type: 'business',
    ach_destination: {
      account_number: '7700481516',
      routing_number: '011600033',
      account_type: 'checking',
      account_purpose: 'business',
      institution_name: 'Onion River Bank',
    },
    fedwire_destination: null,
  },
  {
    id: 'recipient-printer',
    name: 'Addison Printing',
    nickname: 'Price lists',
    type: 'business',
    ach_destination: {
      account_number: '7700481608',
      routing_number: '011600033',
      account_type: 'checking',
      account_purpose: 'business',
      institution_name: 'Onion River Bank',
    },
    fedwire_destination: null,
  },
  {
    id: 'recipient-beekeeper',
    name: 'Hollow Hill Honey',
    nickname: '',
    type: 'business',
    ach_destination: null,
    fedwire_destination: null,
  },
  {
    id: 'recipient-carver',
    name: 'Mirabel Stone',
    nickname: 'Carver',
    type: 'person',
    ach_destination: null,
    fedwire_destination: {
      id: 'fedwire-carver',
      account_number: '30770155',
      routing_number: '011600062',
      address: {
        street_address: '12 Quarry Road',
        street_address_2: '',
        city: 'Barre',
        region_code: 'VT',
        postal_code: '05641',
        country_code: 'US',
      },
      institution_name: 'Lakeside Bank',
    },
  },
];

/**
 * The list is filed under the organisation's id, not a member's. Adding a recipient for a member
 * of this organisation has to use the same key, or the new one would not join these.
 */
export function createRecipients(bank: Bank) {
  return createRecords(bank, 'recipient', { [ORGANISATION.org_uuid]: RECIPIENTS });
}
