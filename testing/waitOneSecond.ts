import { act } from '@testing-library/react-native';

/** By then whatever was tapped is no part of a double tap, and what should not have been done has not been done. */
export const waitOneSecond = () => act(() => new Promise((resolve) => setTimeout(resolve, 1100)));
