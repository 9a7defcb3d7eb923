import { act } from '@testing-library/react-native';

/** Buttons that decide something and may move take no tap before. */
export const waitASecond = () => act(() => new Promise((resolve) => setTimeout(resolve, 1100)));
