/*
 * Collects what the terms screen needs from the institution. Deep comparison keeps the result's
 * identity when a refresh brings equal values, and `||` turns empty addresses into null.
 */
import { createDeepEqualSelector, selectInstitution } from '@/library';

export const selectReviewAndAcceptTermsConfig = createDeepEqualSelector([selectInstitution], (institution) => ({
  institutionLongName: institution?.long_name,
  termsUrl: institution?.terms_url || null,
  esignUrl: institution?.esign_url || null,
  privacyUrl: institution?.privacy_url || null,
  includeEsignDisclosure: institution?.include_esign_disclosure_link_on_review_disclosures_page ?? false,
}));
