import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { AddonsName, OPTIONAL_CHOOSE_PET } from '@/lib/constants/services.ts';
import { tell } from '@/lib/dialogs/dialogs';
import type { Pet } from '@/lib/records/common.ts';
import type { Addon } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { writeMoney } from '@/lib/tools/money';
import { useTranslations } from '@/lib/translations';
import { AppSelector } from '@/state/app/app';
import { useAppSelector } from '@/state/store';
import { Touchable } from '../buttons/Touchable';
import { FakeCheckbox } from '../choices/marks';
import { Picture } from '../images/Picture';
import { CTextInput } from '../inputs/CTextInput';
import { useFollowing } from '../inputs/useFollowing';
import { BlockView } from '../layout/BlockView';
import { CModal, type ModalHandle } from '../panels/CModal';
import { CText } from '../text/CText';
import { CustomMarkDown } from '../text/CustomMarkDown';
import { MarkdownList } from '../text/Markdown';
import { fontFamilySetup } from '../text/textStyle';
import { OptionalItem } from './OptionalItem';

/** What a home with pets costs more; nothing where it costs the same. */
function PetFee({ petOption, testID }: { petOption?: Addon; testID: string }) {
  const { t } = useTranslations();
  const { sign } = useAppSelector(AppSelector.currency);
  if (!petOption?.cost) return null;
  const value = writeMoney(petOption.cost, sign);
  return (
    <CustomMarkDown
      testID={testID}
      text={t('POST_TASK_STEP_2.OPTION_PET_FEE')}
      params={[{ key: 'price', value, style: styles.fee }]}
    />
  );
}

const KINDS = [
  { name: 'DOG', picture: 'icDog' },
  { name: 'CAT', picture: 'icCat' },
] as const;
type Kind = (typeof KINDS)[number]['name'];

interface ModalChoosePetProps {
  ref?: Ref<ModalHandle>;
  petOption?: Addon;
  onSubmit: (pets: Pet[]) => void;
  onCancel: () => void;
}

export function ModalChoosePet({ ref, petOption, onSubmit, onCancel }: ModalChoosePetProps) {
  const { t } = useTranslations();
  const isSubmitted = useRef(false);
  const [ticked, tick] = useState<readonly Kind[]>([]);
  const [other, setOther] = useState('');
  const modal = useRef<ModalHandle>(null);
  useImperativeHandle(ref, () => ({ open: () => modal.current?.open(), close: () => modal.current?.close() }));

  const submit = () => {
    isSubmitted.current = true;
    const named = other.trim();
    onSubmit([...ticked.map((name) => ({ name })), ...(named ? [{ other: named }] : [])]);
  };
  // It opens empty the next time.
  const leave = () => {
    if (!isSubmitted.current) onCancel();
    isSubmitted.current = false;
    tick([]);
    setOther('');
  };
  return (
    <CModal
      ref={modal}
      avoidKeyboard
      title={t('PT1_DETAIL_OPTION_HAVE_PET')}
      onClose={leave}
      actions={[{ text: t('PT1_MAP_POPUP_ADD_PET_SUBMIT'), onPress: submit, testID: 'btnOkPet' }]}
    >
      <PetFee petOption={petOption} testID="txtPetFee" />
      <CText color={THEME.COLOR.black3} testID="txtPetNote">
        {t('POST_TASK_STEP_2.OPTION_PET_NOTE')}
      </CText>
      {KINDS.map(({ name, picture }, index) => {
        const isTicked = ticked.includes(name);
        return (
          <Touchable
            key={name}
            role="checkbox"
            aria-checked={isTicked}
            testID={`Pet${index}`}
            onPress={() => tick(isTicked ? ticked.filter((kind) => kind !== name) : [...ticked, name])}
            style={styles.kind}
          >
            <Picture name={picture} width={32} />
            <CText flex size={THEME.FONT_SIZE.medium2}>
              {t(name)}
            </CText>
            <FakeCheckbox checked={isTicked} size={24} />
          </Touchable>
        );
      })}
      <CTextInput
        testID="tfOtherPet"
        placeholder={t('OTHER')}
        maxLength={50}
        value={other}
        onChangeText={setOther}
        containerStyle={styles.other}
      />
    </CModal>
  );
}

export function ModalPetDescription({ petOption }: { petOption?: Addon }) {
  const { t } = useTranslations();
  const { width } = useWindowDimensions();
  const side = width - 2 * THEME.MARGIN.medium2;
  return (
    <BlockView gap={12}>
      <Picture name="bgPet" width={side} height={side / 2} />
      <PetFee petOption={petOption} testID="txtPetDescriptionPet" />
      <CText bold>{t('POST_TASK_STEP_2.SOME_RECOMMEND')}</CText>
      <MarkdownList
        data={[`- ${t('POST_TASK_STEP_2.RECOMMEND_1')}`, `- ${t('POST_TASK_STEP_2.RECOMMEND_2')}`]}
        containerStyle={{ paddingHorizontal: 0 }}
        markdownStyle={{ paragraphStyle: { textAlign: 'left' } }}
      />
    </BlockView>
  );
}

interface PetOptionalProps {
  pet?: readonly Pet[] | null;
  onChangePet: (pets: readonly Pet[] | null) => unknown;
  petOption?: Addon;
  setAddons?: (addons: readonly Addon[]) => unknown;
  /** Those that are chosen. */
  addons?: readonly Addon[];
}

/** The tasker should know of pets, and some services charge for them. */
export function PetOptional({ pet, onChangePet, petOption, setAddons, addons = [] }: PetOptionalProps) {
  const modal = useRef<ModalHandle>(null);
  const [isOn, setOn] = useFollowing(Boolean(pet?.length));
  const others = addons.filter(({ name }) => name !== AddonsName.Pet);

  const dropFee = () => (others.length < addons.length ? setAddons?.(others) : undefined);
  const cancel = () => {
    setOn(false);
    void dropFee();
  };
  const change = async (turnsOn: boolean) => {
    setOn(turnsOn);
    if (turnsOn) {
      modal.current?.open();
      return;
    }
    await dropFee();
    onChangePet(null);
  };
  const submit = async (pets: Pet[]) => {
    if (pets.length === 0) {
      cancel();
      return;
    }
    if (petOption) await setAddons?.([...others, petOption]);
    onChangePet(pets);
  };
  return (
    <>
      <OptionalItem
        optionalName={OPTIONAL_CHOOSE_PET}
        value={isOn}
        onValueChange={(turnsOn) => void change(turnsOn)}
        showDescription={() =>
          tell('PT1_DETAIL_OPTION_HAVE_PET', { content: <ModalPetDescription petOption={petOption} /> })
        }
      />
      <ModalChoosePet ref={modal} petOption={petOption} onSubmit={(pets) => void submit(pets)} onCancel={cancel} />
    </>
  );
}

const styles = StyleSheet.create({
  fee: { fontFamily: fontFamilySetup.montserratBold, fontWeight: '600', color: THEME.PRIMARY_COLOR },
  kind: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: THEME.MARGIN.small3,
    minHeight: 56,
    borderBottomWidth: 1,
    borderBottomColor: THEME.BORDER_COLOR,
  },
  other: { paddingHorizontal: 0, paddingTop: THEME.MARGIN.medium2 },
});
