/** Font files by `fontFamily`. The browser downloads each file when a text first uses it. */
const FONT_FILES: Record<string, string> = {
  'Mulish-Light': require('@expo-google-fonts/mulish/300Light/Mulish_300Light.ttf'),
  'Mulish-LightItalic': require('@expo-google-fonts/mulish/300Light_Italic/Mulish_300Light_Italic.ttf'),
  'Mulish-Regular': require('@expo-google-fonts/mulish/400Regular/Mulish_400Regular.ttf'),
  'Mulish-RegularItalic': require('@expo-google-fonts/mulish/400Regular_Italic/Mulish_400Regular_Italic.ttf'),
  'Mulish-Medium': require('@expo-google-fonts/mulish/500Medium/Mulish_500Medium.ttf'),
  'Mulish-SemiBold': require('@expo-google-fonts/mulish/600SemiBold/Mulish_600SemiBold.ttf'),
  'Mulish-SemiBoldItalic': require('@expo-google-fonts/mulish/600SemiBold_Italic/Mulish_600SemiBold_Italic.ttf'),
  'Mulish-Bold': require('@expo-google-fonts/mulish/700Bold/Mulish_700Bold.ttf'),
  'Mulish-BoldItalic': require('@expo-google-fonts/mulish/700Bold_Italic/Mulish_700Bold_Italic.ttf'),
  'Velto-Matiere-Light': require('@expo-google-fonts/fraunces/300Light/Fraunces_300Light.ttf'),
  'Velto-Matiere-Regular': require('@expo-google-fonts/fraunces/400Regular/Fraunces_400Regular.ttf'),
  'Velto-Matiere-Medium': require('@expo-google-fonts/fraunces/500Medium/Fraunces_500Medium.ttf'),
  'Velto-Matiere-Bold': require('@expo-google-fonts/fraunces/700Bold/Fraunces_700Bold.ttf'),
  'Velto-Matiere-Black': require('@expo-google-fonts/fraunces/800ExtraBold/Fraunces_800ExtraBold.ttf'),
  'Velto-Matiere-Super': require('@expo-google-fonts/fraunces/900Black/Fraunces_900Black.ttf'),
};

export function installFonts(): void {
  const style = document.createElement('style');
  // The entry 'Mulish-Light' becomes a rule with `font-family: 'Mulish-Light'` and the URL of its
  // file. Keys and URLs are put between single quotes unchanged, so neither may contain one. With
  // `swap`, the browser shows a text in a fallback font until its file has arrived.
  style.textContent = Object.entries(FONT_FILES)
    .map(([family, file]) => `@font-face { font-family: '${family}'; src: url('${file}'); font-display: swap; }`)
    .join('\n');
  // The rules only apply once the element is in the document. Each call appends another element,
  // so one call is enough.
  document.head.append(style);
}
