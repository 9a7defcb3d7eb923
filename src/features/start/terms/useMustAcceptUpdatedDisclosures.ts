import { useSelector } from 'react-redux';
import { useFeature } from '@/library';
import { selectUser } from '@/store/slices/session';

/** True while the institution has disclosures that the member hasn't accepted. */
export function useMustAcceptUpdatedDisclosures(): boolean {
  const { isMobileEnabled } = useFeature();
  const user = useSelector(selectUser);
  return isMobileEnabled('mobile_terms_of_service') && !user?.has_accepted_latest_terms;
}
