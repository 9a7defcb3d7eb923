import { useState } from 'react';
import { useSelector } from 'react-redux';
import { selectOneAccount } from '@/library';
import type { RootState } from '@/store/reducers';

/** The loan to pay, or an empty text. One that has been closed since, such as after its last payment, is no choice. */
export function useSelectedLoan(initialId = '') {
  const [chosenId, choose] = useState(initialId);
  const isKnown = useSelector((state: RootState) => selectOneAccount(state, chosenId) !== undefined);
  return [isKnown ? chosenId : '', choose] as const;
}
