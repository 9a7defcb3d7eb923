import { useState } from 'react';
import { useSelector } from 'react-redux';
import { selectOneAccount } from '@/library';
import type { RootState } from '@/store/reducers';

/** Returns the selected loan's id and its setter. The id is empty once the loan has been closed. */
export function useSelectedLoan(initialId = '') {
  const [chosenId, choose] = useState(initialId);
  const isKnown = useSelector((state: RootState) => selectOneAccount(state, chosenId) !== undefined);
  return [isKnown ? chosenId : '', choose] as const;
}
