/*
 * Tells whether the transfer menu is worth offering, from features, embedded apps and direct
 * deposit, without looking at accounts.
 */
import { useSelector } from 'react-redux';
import { useFeature, useInstitution } from '@/library';
import { institutionMenuToMoM } from './moneyMovements';
import { selectBankingTransferMenu } from './transferMenu';
import { useIsTransferFeatureEnabled } from './useIsTransferFeatureEnabled';

/** True if the transfer menu has at least one entry for the member. */
export function useIsTransferOffered(): boolean {
  const { options } = useSelector(selectBankingTransferMenu);
  const { isEnabled } = useIsTransferFeatureEnabled();
  const apps = useInstitution()?.apps ?? [];
  const hasDirectDeposit = useFeature().isMobileEnabled('direct_deposit');
  // An embedded app counts if the institution lists its id. Another entry counts if one of its
  // types is enabled, so either loan type suffices for 'loan'.
  const isOffered = ({ type, client_id }: (typeof options)[number]) =>
    type === 'vaf' ? apps.some((app) => app.client_id === client_id) : institutionMenuToMoM(type).some(isEnabled);
  return hasDirectDeposit || options.some(isOffered);
}
