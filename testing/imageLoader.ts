import { Image } from 'react-native';

// Import this file for its side effect. Image sizes can't be read without a device.
Object.assign(Image, { getSize: (_uri: string, onSize: (width: number, height: number) => void) => onSize(800, 480) });
