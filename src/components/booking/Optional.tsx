import type { StyleProp, ViewStyle } from 'react-native';
import { AddonsName, type Gender } from '@/lib/constants/services.ts';
import type { Pet } from '@/lib/records/common.ts';
import type { Addon, Service } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { useTranslations } from '@/lib/translations';
import { PostTaskSelector } from '@/state/booking/booking';
import { useAppSelector } from '@/state/store';
import { BlockView } from '../layout/BlockView';
import { CText } from '../text/CText';
import { ChooseTaskerOptional } from './ChooseTaskerOptional';
import { FavTaskerOptional } from './FavTaskerOptional';
import { GenderOptional } from './GenderOptional';
import { PetOptional } from './PetOptional';

export interface OptionalProps {
  style?: StyleProp<ViewStyle>;
  optional?: Service['optional'];
  blacklist?: readonly string[];
  isFavouriteTasker?: boolean;
  isAutoChooseTasker?: boolean;
  pet?: readonly Pet[] | null;
  gender?: Gender | '' | null;
  /** What the service offers; with a price for pets among it. */
  addons?: readonly Addon[];
  addonsSelected?: readonly Addon[];
  setAddons?: (addons: readonly Addon[]) => unknown;
  onChangePet?: (pets: readonly Pet[] | null) => unknown;
  onChangeFavoriteTasker?: (isOn: boolean) => unknown;
  onChangeAutoChooseTasker?: (isOn: boolean) => unknown;
}

/** The customer's wishes. Only those show that the screen passes on and the service fulfils. */
export function Optional({
  style,
  optional,
  blacklist,
  isFavouriteTasker = true,
  isAutoChooseTasker = true,
  pet,
  gender = '',
  addons,
  addonsSelected,
  setAddons,
  onChangePet,
  onChangeFavoriteTasker,
  onChangeAutoChooseTasker,
}: OptionalProps) {
  const { t } = useTranslations();
  // Who has chosen a tasker has no wishes left about others.
  const hasTasker = Boolean(useAppSelector(PostTaskSelector.forceTasker)._id);
  return (
    <BlockView style={style}>
      <CText bold role="heading" size={THEME.FONT_SIZE.large} margin={{ bottom: THEME.MARGIN.tiny2 }}>
        {t('PT1_DETAIL_OPTION_TITLE')}
      </CText>
      {onChangePet ? (
        <PetOptional
          pet={pet}
          onChangePet={onChangePet}
          petOption={addons?.find(({ name }) => name === AddonsName.Pet)}
          addons={addonsSelected}
          setAddons={setAddons}
        />
      ) : null}
      {hasTasker ? null : (
        <>
          {onChangeAutoChooseTasker ? (
            <ChooseTaskerOptional
              optional={optional}
              isAutoChooseTasker={isAutoChooseTasker}
              onChangeAutoChooseTasker={onChangeAutoChooseTasker}
            />
          ) : null}
          <FavTaskerOptional
            isFavouriteTasker={isFavouriteTasker}
            blacklist={blacklist}
            onChangeFavoriteTasker={onChangeFavoriteTasker}
          />
          <GenderOptional gender={gender} optional={optional} />
        </>
      )}
    </BlockView>
  );
}
