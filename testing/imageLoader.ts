import { Image } from 'react-native';

// Imported for its effect: no phone is there to read a picture's size.
Object.assign(Image, { getSize: (_uri: string, onSize: (width: number, height: number) => void) => onSize(800, 480) });
