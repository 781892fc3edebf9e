import { AccessibilityInfo, Platform } from 'react-native';

let isWanted = false;
const set = (value: boolean): void => {
  isWanted = value;
};
if (Platform.OS === 'ios') {
  void AccessibilityInfo.isDarkerSystemColorsEnabled().then(set, () => {});
  AccessibilityInfo.addEventListener('darkerSystemColorsChanged', set);
} else {
  void AccessibilityInfo.isHighTextContrastEnabled().then(set, () => {});
  AccessibilityInfo.addEventListener('highTextContrastChanged', set);
}

/** Whether the customer has asked the device for more contrast. What is drawn from then on has it. */
export const wantsContrast = (): boolean => isWanted;
