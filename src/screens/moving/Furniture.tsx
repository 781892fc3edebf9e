/*
 * Asks which large pieces move, how many of each, with photos, and which of them are to be
 * installed. The offer comes from offeredFurniture and the answers from the furniture list in the
 * store; a piece counts as chosen when it has an entry there, found by name. Installed and the
 * counter hand partial changes to one change function, which lays them over the stored entry.
 * Photos take another path, as edits sent with the piece's name.
 */
import { Note } from '@/components/blocks/CustomWarning';
import { ProcessButton } from '@/components/booking/ProcessButton';
import { Question } from '@/components/booking/Question';
import { Counter } from '@/components/choices/Counter';
import { Picture } from '@/components/images/Picture';
import { BlockView } from '@/components/layout/BlockView';
import { CountedCard } from '@/components/services/CountedCard';
import { CountedRow } from '@/components/services/CountedRow';
import { byName, count, put } from '@/components/services/counted';
import { StoredPhotos } from '@/components/services/StoredPhotos';
import { CText } from '@/components/text/CText';
import { HOME_MOVING_CONFIG } from '@/lib/constants/serviceOptions.ts';
import { go } from '@/lib/navigation';
import type { MovingFurnitureGroup } from '@/lib/records/details.ts';
import type { MovingFurnitureType } from '@/lib/records/services.ts';
import { THEME } from '@/lib/theme';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { reportView } from '@/state/booking/serviceClicks';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { OptionBox } from './OptionBox';
import { changeFurniture, changeFurniturePhotos, offeredFurniture, piecesToInstall, postTaskHomeMoving } from './slice';

const { max, maxImage } = HOME_MOVING_CONFIG.furnitureItem;

/**
 * type is what the service offers and group is what the customer chose of it. Both have options:
 * offered in the one, counted in the other.
 */
interface GroupProps {
  type: MovingFurnitureType;
  group: MovingFurnitureGroup;
  /**
   * Takes just the changed fields; the parent fills in the rest from the stored group.
   */
  onChange: (change: Partial<MovingFurnitureGroup>) => void;
  index: number;
}

/** Which of the pieces are taken down here and put up again there. */
function Installed({ type, group, onChange, index }: GroupProps) {
  const { t, locale } = useTranslations();
  const { quantity = 0, options: chosen = [] } = group;
  // Pieces still free to be installed. With quantity 3 and piecesToInstall giving 1, left is 2: a
  // row at 1 may rise to 3 and a row at 0 to 2, so the rows share one limit, the quantity.
  const left = quantity - piecesToInstall(group);
  return type.options.map(({ options: offered, ...kind }, place) => {
    // A kind without a stored entry starts from an empty list, so its rows below read 0.
    const items = chosen.find(({ name }) => name === kind.name)?.options ?? [];
    const total = count(items);
    const description = getTextWithLocale(kind.description, locale);
    // Sets one item's number within this kind, then puts the kind back into the group. It has to
    // hand on the full options list, since the parent's merge is shallow and would lose the kinds
    // left out.
    const put_ = (item: (typeof offered)[number], next: number) => {
      const options = put<{ name?: string }, (typeof items)[number]>(items, ({ name }) => name, {
        ...item,
        quantity: next,
      });
      const others = chosen.filter(({ name }) => name !== kind.name);
      // When no item of the kind is left the kind goes too, so none is stored with an empty list;
      // the other kinds stay as they are.
      onChange({ options: options.length > 0 ? put(chosen, byName, { ...kind, options }) : others });
    };
    return (
      <OptionBox
        key={kind.name}
        icon="icSettingWaterHeater"
        label={getTextWithLocale(kind.text, locale)}
        value={t('DRY_CLEAN_AMOUNT', { t: total })}
        isOn={total > 0}
        testID={`optionBtnFurnitureItem-${index}-${place}`}
      >
        {() => (
          <>
            {description ? <CText color={THEME.COLOR.black3}>{description}</CText> : null}
            {offered.map((item, row) => {
              const quantityOf = items.find(({ name }) => name === item.name)?.quantity ?? 0;
              return (
                <CountedRow
                  key={item.name}
                  name={getTextWithLocale(item.text, locale)}
                  quantity={quantityOf}
                  most={quantityOf + left}
                  onChange={(next) => put_(item, next)}
                  testIDs={{
                    minus: `minusBtnOptionFurniture-${row}`,
                    plus: `plusBtnOptionFurniture-${row}`,
                    count: `quantityBtnOptionFurniture-${row}`,
                  }}
                />
              );
            })}
          </>
        )}
      </OptionBox>
    );
  });
}

/** Large things, and what has to be done with them. */
export function Furniture() {
  const { t, locale } = useTranslations();
  const dispatch = useAppDispatch();
  // Without an offer no cards are drawn, while the warning and the packaging process stay.
  const offer = useAppSelector(offeredFurniture);
  const furniture = useAppSelector((state) => postTaskHomeMoving.read(state).furniture);
  const openProcess = () => {
    dispatch(reportView('PackagingProcess', 'DetailInformation'));
    go('HomeMovingStandardPackagingProcess');
  };
  return (
    <>
      <Question isFirst title={getTextWithLocale(offer?.text, locale)}>
        <BlockView center>
          <Picture name="imgOverSizeFurniture" />
        </BlockView>
        {offer?.type.map((type, index) => {
          // The offered options are dropped before anything is stored. Left in, a first tap would
          // save all of them as if chosen, because the stored entry uses the same field name.
          const { options: _, ...kind } = type;
          const group = furniture.find(({ name }) => name === type.name);
          const title = getTextWithLocale(type.text, locale);
          // Later spreads win: the 1 is only for a piece without an entry, then comes the stored
          // group, then the change. For a stored 3 with photos, a change of quantity to 4 gives 4
          // and keeps the photos.
          const change = (changed: Partial<MovingFurnitureGroup>) =>
            dispatch(changeFurniture({ ...kind, quantity: 1, ...group, ...changed }));
          return (
            <CountedCard
              key={type.name}
              isCounted
              title={title}
              note={getTextWithLocale(type.description, locale)}
              isChosen={Boolean(group)}
              onChoose={() => change({ quantity: 1 })}
              testID={`furnitureItemBtn-${index}`}
            >
              {group ? (
                <BlockView gap={12}>
                  <BlockView gap={8}>
                    <CText>{t('QUANTITY')}</CText>
                    <Counter
                      isWide
                      name={title}
                      quantity={group.quantity ?? 0}
                      most={max}
                      onChange={(quantity) => change({ quantity })}
                      testIDs={{
                        minus: `minusBtnFurnitureItem-${index}`,
                        plus: `plusBtnFurnitureItem-${index}`,
                        count: `quantityTxtFurnitureItem-${index}`,
                      }}
                    />
                  </BlockView>
                  <BlockView>
                    <StoredPhotos
                      title={title}
                      photos={group.images ?? []}
                      most={maxImage}
                      file={`furniture-${type.name}`}
                      change={(edit) => dispatch(changeFurniturePhotos(type.name, edit))}
                    />
                  </BlockView>
                  <Installed type={type} group={group} onChange={change} index={index} />
                </BlockView>
              ) : null}
            </CountedCard>
          );
        })}
      </Question>
      <Note look="warning" content={t('MOVING.WARNING_OVER_SIZE_FURNITURE')} testID="warningOverSizeFurnitureTxt" />
      <ProcessButton label={t('MOVING.STANDARD_PACKAGING_PROCESS')} onPress={openProcess} />
    </>
  );
}
