import { createContext } from 'react';

/** What the box tells the field inside it. */
export const FloatingLabelContext = createContext({ isActive: false, isFocused: false });
