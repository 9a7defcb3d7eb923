import { createContext } from 'react';

/** The state of the floating label, provided by FloatingLabelContainer to the text input inside it. */
export const FloatingLabelContext = createContext({ isActive: false, isFocused: false });
