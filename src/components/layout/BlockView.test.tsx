/*
 * Checks which style a box ends up with for given short properties. Each box is rendered under
 * fixed insets and found again by its testID, and its final style is compared with the expected
 * one.
 */
import { render, screen } from '@testing-library/react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { BlockView, type BlockViewProps } from './BlockView';
import { BottomView } from './boxes';

/**
 * Top and bottom differ and are not zero, so a mixed-up or forgotten side changes the sums below.
 */
const insets = { top: 47, bottom: 34, left: 0, right: 0 };

/**
 * The element must carry the testID `box`, or the query throws.
 */
const styleOf = async (box: React.ReactElement) => {
  await render(<SafeAreaInsetsContext value={insets}>{box}</SafeAreaInsetsContext>);
  return screen.getByTestId('box').props.style;
};

/**
 * The order of the style table decides, not that of the properties: `column` beats `row` though
 * written first. A single side beats `vertical` before the inset is added: 4 + 47 = 51 above, 8 +
 * 34 = 42 below.
 */
const cases: [BlockViewProps, object][] = [
  // Later rows and the caller's style win.
  [
    { center: true, jBetween: true },
    { justifyContent: 'space-between', alignItems: 'center' },
  ],
  [{ column: true, row: true }, { flexDirection: 'column' }],
  [
    { square: 20, width: 40, style: [{ width: 60 }, { height: 10 }] },
    { width: 60, height: 10 },
  ],
  // Zero writes nothing but where a number counts.
  [
    { padding: 0, margin: 0, gap: 0, zIndex: 0, positionTop: 0, opacity: 0 },
    { top: 0, opacity: 0 },
  ],
  [
    { flex: true, flexGrow: 2 },
    { flex: 1, flexGrow: 2 },
  ],
  // Insets stand on top of the box's own padding of that side.
  [{ inset: 'top' }, { paddingTop: 47 }],
  [
    { inset: 'top', padding: { vertical: 8 } },
    { paddingVertical: 8, paddingTop: 55 },
  ],
  [
    { inset: ['top', 'bottom'], padding: { top: 4, vertical: 8 } },
    { paddingVertical: 8, paddingTop: 51, paddingBottom: 42 },
  ],
  [
    { isEdgeBottom: true, padding: 20 },
    { padding: 20, paddingBottom: 34 },
  ],
  [{ border: { top: { width: 1, color: 'red' } } }, { borderTopWidth: 1, borderTopColor: 'red' }],
  [{ radius: { topLeft: 8, bottomLeft: 8 } }, { borderTopLeftRadius: 8, borderBottomLeftRadius: 8 }],
];

// `toEqual` takes the whole style, so a stray key fails too.
test.each(cases)('%j is drawn as %j', async (props, style) => {
  expect(await styleOf(<BlockView testID="box" {...props} />)).toEqual(style);
});

test('the bar at the lower edge keeps clear of the home bar, unless the caller sets its padding', async () => {
  expect(await styleOf(<BottomView testID="box" />)).toMatchObject({ paddingTop: 16, paddingBottom: 34 });
  expect(await styleOf(<BottomView testID="box" padding={8} />)).not.toHaveProperty('paddingBottom');
});
