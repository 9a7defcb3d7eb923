import { act } from '@testing-library/react-native';

/** Waits until the next tap can't belong to a double tap. */
export const waitOneSecond = () => act(() => new Promise((resolve) => setTimeout(resolve, 1100)));
