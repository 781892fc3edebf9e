/*
 * Shows one person who is already chosen, picture and name below a translated heading. It loads
 * and changes nothing; the caller hands over the details.
 */
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { Avatar } from './Avatar';

export interface TaskerFavoriteForRebookProps {
  /**
   * A missing or null `avatar` is passed on as it is; what is drawn then is up to `Avatar`.
   */
  forceTasker: { name: string; avatar?: string | null; isPremiumTasker?: boolean };
}

/** Who comes again. */
export function TaskerFavoriteForRebook({ forceTasker }: TaskerFavoriteForRebookProps) {
  const { t } = useTranslations();
  return (
    <BlockView>
      <CText bold h4 role="heading">
        {t('FAV_TASKER.TASKER')}
      </CText>
      <BlockView row horizontal gap={12} margin={{ top: 6 }}>
        <Avatar size={50} avatar={forceTasker.avatar} isPremiumTasker={forceTasker.isPremiumTasker} />
        <CText flex size={THEME.FONT_SIZE.medium2}>
          {forceTasker.name}
        </CText>
      </BlockView>
    </BlockView>
  );
}
