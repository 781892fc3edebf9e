/*
 * Lists rows with flags in a modal and hands the value of the pressed one to the caller. The
 * parent opens the sheet through its ref, which passes the call on to the modal inside. Values are
 * generic and never looked into: what a row shows, its ids and its mark all come with the row.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import type { PictureName } from '@/lib/built/pictures';
import { THEME } from '@/lib/theme';
import { Touchable } from '../buttons/Touchable';
import { Icon } from '../images/Icon';
import { Picture } from '../images/Picture';
import { BlockView } from '../layout/BlockView';
import { CModal, type ModalHandle } from '../panels/CModal';
import { CText } from '../text/CText';

export interface FlagRow<Value> {
  value: Value;
  flag: PictureName;
  label: string;
  /** At the right. */
  note?: string;
  /**
   * Serves as the React key as well, so it must be unique among the rows.
   */
  testID: string;
  labelTestID?: string;
  /** Left out where the sheet doesn't mark the choice of the moment. */
  isChosen?: boolean;
}

export interface FlagSheetProps<Value> {
  ref?: Ref<ModalHandle>;
  title: string;
  rows: readonly FlagRow<Value>[];
  /** The sheet has closed itself by then. */
  onChoose: (value: Value) => unknown;
}

/** A flag grows with the window and is half as wide again as it is high. */
export function Flag({ name }: { name: PictureName }) {
  // A window 360 wide gives 360 / 18 = 20 high and 30 wide. The hook draws the flag again when the
  // window changes its size.
  const height = Math.round(useWindowDimensions().width / 18);
  return <Picture name={name} height={height} width={Math.round(height * 1.5)} style={styles.flag} />;
}

/** Countries, languages and dial codes are chosen from one and the same sheet. */
export function FlagSheet<Value>({ ref, title, rows, onChoose }: FlagSheetProps<Value>) {
  const modal = useRef<ModalHandle>(null);
  const close = () => modal.current?.close();
  // The modal is looked up at the moment of the call, so a call before it is mounted does nothing
  // instead of throwing.
  useImperativeHandle(ref, () => ({ open: () => modal.current?.open(), close }));

  const choose = (value: Value) => {
    close();
    // The result isn't awaited, so a caller that returns a promise doesn't hold up the sheet.
    onChoose(value);
  };
  // `false` counts as a mark and only `undefined` doesn't. A list in which nothing is chosen yet
  // is thus still a radio group, while rows without `isChosen` keep the role that `Touchable`
  // gives them.
  const marksChoice = rows.some(({ isChosen }) => isChosen !== undefined);

  // The dividing line is the top border of each row but the first, so none is drawn above the list
  // or below it.
  return (
    <CModal ref={modal} title={title} contentContainerStyle={styles.content}>
      <BlockView role={marksChoice ? 'radiogroup' : undefined} aria-label={marksChoice ? title : undefined}>
        {rows.map(({ value, flag, label, note, testID, labelTestID, isChosen }, index) => (
          <Touchable
            key={testID}
            {...(isChosen !== undefined && { role: 'radio', 'aria-checked': isChosen })}
            onPress={() => choose(value)}
            testID={testID}
            style={[styles.row, index > 0 && styles.line]}
          >
            <Flag name={flag} />
            <CText flex size={16} bold={isChosen} testID={labelTestID}>
              {label}
            </CText>
            {note && (
              <CText size={16} color={THEME.COLOR.black3}>
                {note}
              </CText>
            )}
            {isChosen && <Icon bold name="check" size={20} color={THEME.PRIMARY_COLOR} />}
          </Touchable>
        ))}
      </BlockView>
    </CModal>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: THEME.MARGIN.small2 },
  row: { flexDirection: 'row', alignItems: 'center', gap: THEME.MARGIN.small3, minHeight: 56 },
  line: { borderTopWidth: 1, borderTopColor: THEME.BORDER_COLOR },
  flag: { borderRadius: 5 },
});
