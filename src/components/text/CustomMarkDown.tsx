/*
 * Cuts a translated text at its unfilled placeholder markers and draws each piece as a nested
 * text. A piece that equals a param's marker shows the param's value, with its style and press;
 * other pieces stay as written.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { THEME } from '@/lib/theme';
import { asLink } from './asLink';
import { fontFamilySetup } from './textStyle';

export interface PlaceholderParam {
  key: string;
  value: string | number;
  style?: StyleProp<TextStyle>;
  onPress?: () => void;
}

export interface CustomMarkDownProps {
  /** A text that was translated without values, so that its placeholders are still marked. */
  text: string;
  params: readonly PlaceholderParam[];
  containerStyles?: StyleProp<TextStyle>;
  numberOfLines?: number;
  testID?: string;
}

/**
 * The capturing group makes split keep the markers: Take [missing "{{service}}" value] now gives
 * three pieces, with the marker in the middle.
 */
const MARKERS = /(\[missing "\{\{[^\]]*\])/;
const markerOf = (key: string): string => `[missing "{{${key}}}" value]`;

/** A sentence in which the placeholders are styled, and some of them can be pressed. */
export function CustomMarkDown({ text, params, containerStyles, numberOfLines, testID }: CustomMarkDownProps) {
  // A marker at the start or end, or two in a row, leave empty pieces, which are dropped.
  const segments = text.split(MARKERS).filter(Boolean);
  return (
    <Text style={[styles.text, containerStyles]} numberOfLines={numberOfLines} testID={testID}>
      {segments.map((segment, index) => {
        const param = params.find(({ key }) => markerOf(key) === segment);
        return (
          <Text key={`${index}${segment}`} style={param?.style} {...asLink(param?.onPress)}>
            {param ? param.value : segment}
          </Text>
        );
      })}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: {
    fontFamily: fontFamilySetup.montserratMedium,
    color: THEME.COLOR.black,
    fontSize: THEME.FONT_SIZE.medium,
    lineHeight: 22,
  },
});
