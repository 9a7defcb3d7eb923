import { type Cents, formatUtils, modules } from '@/library';
import type { ReviewProps } from '../TransferReviewParams';

interface Wire {
  amount: Cents;
  displayAccount: string;
  wireReason: string;
  memo?: string;
  name: string;
  displayAddress: string;
  displayRoutingNumber: string;
  displayAccountNumber: string;
  isDualApprovalRequired: boolean;
  /** Of the electronic funds transfer agreement. */
  termsUrl: string;
  wireFee?: string;
}

/** What differs between a wire that is sent and one that somebody else must approve. */
const TEXTS = {
  sent: {
    subtitle: '',
    action: 'tapping "Send wire",',
    buttonLabel: 'Send wire',
    success: 'Wire sent',
    error: 'Wire could not be sent',
  },
  submitted: {
    subtitle: 'For security, your wire transfer will be submitted to your admin for approval.',
    action: 'submitting,',
    buttonLabel: 'Submit for approval',
    success: 'Wire submitted for approval',
    error: 'Wire could not be submitted.',
  },
};

export function buildWireReviewScreen(wire: Wire): ReviewProps {
  const { subtitle, action, buttonLabel, success, error } = TEXTS[wire.isDualApprovalRequired ? 'submitted' : 'sent'];

  return {
    review: {
      title: 'Review your wire',
      subtitle,
      sections: [
        {
          title: 'Wire details',
          rows: [
            ['Amount', formatUtils.currency(wire.amount)],
            ['Wire fee', wire.wireFee],
            ['From', wire.displayAccount],
            ['Wire Reason', wire.wireReason],
            ['Memo', wire.memo],
          ],
        },
        {
          title: 'Recipient details',
          rows: [
            ['Name', wire.name],
            ['Address', wire.displayAddress],
            ['Routing number', wire.displayRoutingNumber],
            ['Account number', wire.displayAccountNumber],
          ],
        },
      ],
      disclosure: `By ${action} you acknowledge that you agree to the terms of the [electronic funds transfer agreement.](${wire.termsUrl})`,
      buttonLabel,
    },
    messaging: {
      success,
      error,
      unknown: modules.transfers.describeUnknown('wire'),
      userNeedsApprovalAlert: 'Your submission can’t be approved until another user has approval permissions.',
    },
    logging: { eventName: 'send_wire' },
  };
}
