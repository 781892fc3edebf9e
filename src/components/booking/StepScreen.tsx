/*
 * Wraps the common `Screen` and adds a strip that names the tasker being asked, if there is one.
 * The strip takes everything from the store and not from the step, so the steps need not pass
 * anything for it. `notice` is set after the spread props and so wins over a `notice` in them. The
 * first import binds no name; it is there for what its module does when loaded.
 */
import '../taskers/texts';
import { StyleSheet } from 'react-native';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { PostTaskSelector, resetForceTasker } from '@/state/booking/booking';
import { isProposal } from '@/state/booking/planDraft';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { Avatar } from '../blocks/Avatar';
import { IconButton } from '../buttons/IconButton';
import { BlockView } from '../layout/BlockView';
import { Screen, type ScreenFrameProps } from '../layout/Screen';
import { RichText } from '../panels/RichText';

/** The one tasker whom the customer asks, until they would rather ask everybody. */
function AskedTasker() {
  const { t } = useTranslations();
  const dispatch = useAppDispatch();
  // Destructured directly, so the store has to hold an object here even when nobody is asked; a
  // missing `_id` is what says so.
  const { _id, name = '', avatar, isPremiumTasker } = useAppSelector(PostTaskSelector.forceTasker);
  // What a tasker proposes is theirs alone.
  const isTheirs = useAppSelector(isProposal);
  if (!_id) return null;
  return (
    <BlockView row horizontal style={styles.strip} testID="askedTasker">
      <Avatar size={32} avatar={avatar} isPremiumTasker={isPremiumTasker} />
      <BlockView flex>
        <RichText text={t('CONVERSATION.DESCRIPTION_BOOK_WITH_FAV_TASKER', { name })} />
      </BlockView>
      {isTheirs ? null : (
        <IconButton
          name="x"
          color={THEME.COLOR.black3}
          size={18}
          label={t('FAV_TASKER.ASK_EVERYBODY')}
          onPress={() => dispatch(resetForceTasker())}
          testID="btnAskEverybody"
        />
      )}
    </BlockView>
  );
}

/** A screen on which something is asked about the booking in the making. */
export const StepScreen = (props: ScreenFrameProps) => <Screen {...props} notice={<AskedTasker />} />;

/**
 * The right padding is smaller than the left because the icon button usually stands at that edge.
 */
const styles = StyleSheet.create({
  strip: {
    gap: THEME.MARGIN.small3,
    minHeight: 48,
    paddingLeft: THEME.MARGIN.medium2,
    paddingRight: THEME.MARGIN.tiny2,
    paddingVertical: 6,
    backgroundColor: THEME.COLOR.lightOrange2,
  },
});
