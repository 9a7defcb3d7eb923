import type { UnknownAction } from '@reduxjs/toolkit';
import type * as ActionCreators from './actionCreators';
import type { ActionType } from './actionTypes';

type Creator = (typeof ActionCreators)[keyof typeof ActionCreators];
type ActionOf<Type extends ActionType> = Extract<ReturnType<Creator>, { type: Type }>;

/** For each action type, a function that returns the changed fields of the state. */
type Changes<State> = {
  [Type in ActionType]?: (state: State, action: ActionOf<Type>) => Partial<State>;
};

/** @deprecated Use `createSlice`. */
export function createLegacyReducer<State extends object>(initialState: State, changes: Changes<State>) {
  const table = new Map<string, unknown>(Object.entries(changes));

  return (state = initialState, action: UnknownAction): State => {
    // `Changes` ensures that each function only receives actions of its own type.
    const change = table.get(action.type) as ((state: State, action: UnknownAction) => Partial<State>) | undefined;
    return change ? { ...state, ...change(state, action) } : state;
  };
}
