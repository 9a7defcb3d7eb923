import { createContext, type PropsWithChildren, useContext, useState } from 'react';
import { type Account, useObjectMemo } from '@/library';
import { type Changes, EditMode, getStoredValueForMode, toggle } from './changes';

const NO_CHANGES: Changes = new Map();

interface EditState {
  mode: EditMode;
  changes: Changes;
}

const NOT_EDITING: EditState = { mode: EditMode.NONE, changes: NO_CHANGES };

const EditModeContext = createContext({
  ...NOT_EDITING,
  /** Changes the edit mode, and discards all unsaved changes. */
  setMode: (_mode: EditMode) => {},
  /** Ends the edit mode after a save, unless the member has made more changes since. */
  endAfter: (_saved: Changes) => {},
  toggle: (_account: Account) => {},
});

export function EditModeProvider({ children }: PropsWithChildren) {
  const [state, setState] = useState(NOT_EDITING);
  const [functions] = useState(() => ({
    setMode: (mode: EditMode) => setState({ mode, changes: NO_CHANGES }),
    endAfter: (saved: Changes) => setState((current) => (current.changes === saved ? NOT_EDITING : current)),
    toggle: (account: Account) => setState(({ mode, changes }) => ({ mode, changes: toggle(changes, mode, account) })),
  }));
  return <EditModeContext value={useObjectMemo({ ...state, ...functions })}>{children}</EditModeContext>;
}

export function useEditModeContext() {
  const context = useContext(EditModeContext);
  return { ...context, isEditing: context.mode !== EditMode.NONE };
}

/** Returns the press handler of an account row, and whether the account is selected in the edit mode. */
export function useEditMode(account: Account, open: () => void) {
  const { mode, isEditing, changes, toggle } = useEditModeContext();
  return {
    mode,
    isEditing,
    isSelected: changes.get(account.id) ?? getStoredValueForMode(mode, account),
    press: isEditing ? () => toggle(account) : open,
  };
}
