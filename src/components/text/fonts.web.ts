import { Asset } from 'expo-asset';

const files: Record<string, number> = {
  'Montserrat-Medium': require('../../../assets/fonts/Montserrat-Medium.woff2'),
  'Montserrat-Medium-Italic': require('../../../assets/fonts/Montserrat-Medium-Italic.woff2'),
  'Montserrat-Bold': require('../../../assets/fonts/Montserrat-Bold.woff2'),
  'Montserrat-Bold-Italic': require('../../../assets/fonts/Montserrat-Bold-Italic.woff2'),
  'Inter-Regular': require('../../../assets/fonts/Inter-Regular.woff2'),
  'Inter-SemiBold': require('../../../assets/fonts/Inter-SemiBold.woff2'),
  'Inter-Bold': require('../../../assets/fonts/Inter-Bold.woff2'),
};

/** Names the fonts to the browser, which fetches each when a text first needs it and shows its own until then. */
export async function loadFonts(): Promise<void> {
  if (document.getElementById('vindaro-fonts')) return;
  const style = document.createElement('style');
  style.id = 'vindaro-fonts';
  // Every file stands for all weights: a text that also asks for one must not be thickened once more.
  style.textContent = Object.entries(files)
    .map(
      ([family, file]) =>
        `@font-face{font-family:"${family}";src:url("${Asset.fromModule(file).uri}") format("woff2");` +
        'font-weight:100 900;font-display:swap}',
    )
    .concat(':where(:focus-visible){outline:2px solid #383838;outline-offset:2px}')
    .join('\n');
  document.head.append(style);
}
