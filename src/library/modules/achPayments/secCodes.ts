/*
 * Supplies the SEC codes that the institution's features allow, and the explanatory text for a
 * code. The two functions are independent: an allowed code isn't checked against the descriptions,
 * so callers must expect a code without a text.
 */
import { useFeature } from '../../entities/features/hooks';

/** Descriptions of ACH payments by Standard Entry Class (SEC) code. */
const DESCRIPTIONS = {
  CCD: 'A CCD entry can be either a buyer-initiated or seller-initiated transaction used to move funds between the buyer’s and seller’s financial institution accounts. It is also used by companies to move funds from outlying depository locations to a central bank account. A CCD entry supports including one addenda and is typically used when paying for one item.',
  CIE: 'A CIE entry is a credit entry initiated on behalf of, and upon the instruction of, a consumer to transfer funds to a non-consumer Receiver.',
  CTX: 'A CTX entry is similar to a CCD entry, but it supports including multiple addenda.',
  IAT: 'An IAT entry is a debit or credit entry that is part of a payment transaction involving a financial agency’s office that is not located in the territorial jurisdiction of the United States.',
  PPD: 'A PPD entry is a credit or debit entry originated by an organization to a consumer’s account, based on standing or single-entry authorization from that consumer. A PPD entry supports including one addenda.',
  WEB: 'WEB entries are entries transmitted to a consumer Receiver’s account. These entries can be either debits or credits. WEB entries may be either recurring or non-recurring transactions.',
};

/** Returns the translation id and English text of a code's description. */
export function getFluentIdForSECCode(code: string): { id: string; english: string } | undefined {
  // The search covers only the listed keys, so a name such as "toString" finds nothing, unlike
  // with a direct property lookup. Case matters: "ccd" has no match.
  const english = Object.entries(DESCRIPTIONS).find(([known]) => known === code)?.[1];
  // For example, "CCD" gives the id "ccd-payment-description".
  return english ? { id: `${code.toLowerCase()}-payment-description`, english } : undefined;
}

export function useSECCodes(): string[] {
  const codes = useFeature().features.allowed_std_ent_cls_codes;
  // A feature value that isn't a list gives no codes, and entries that aren't text are dropped.
  return Array.isArray(codes) ? codes.filter((code) => typeof code === 'string') : [];
}
