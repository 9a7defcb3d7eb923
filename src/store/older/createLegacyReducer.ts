import type { UnknownAction } from '@reduxjs/toolkit';
import type * as ActionCreators from './actionCreators';
import type { ActionType } from './actionTypes';

type Creator = (typeof ActionCreators)[keyof typeof ActionCreators];
type ActionOf<Type extends ActionType> = Extract<ReturnType<Creator>, { type: Type }>;

/** For each type of action the members that it changes. */
type Changes<State> = {
  [Type in ActionType]?: (state: State, action: ActionOf<Type>) => Partial<State>;
};

/** @deprecated Use `createSlice`. */
export function createLegacyReducer<State extends object>(initialState: State, changes: Changes<State>) {
  const table = new Map<string, unknown>(Object.entries(changes));

  return (state = initialState, action: UnknownAction): State => {
    // The table's type has made sure that each function gets the actions of its own type.
    const change = table.get(action.type) as ((state: State, action: UnknownAction) => Partial<State>) | undefined;
    return change ? { ...state, ...change(state, action) } : state;
  };
}
