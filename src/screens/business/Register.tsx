/*
 * Collects a company's details, checks them and sends the registration. `FIELDS` drives the
 * required inputs, while the address, the two selections and the licence photo are optional and
 * stand apart from the checks. On submit, every required field may show its problem, and
 * `register` runs only if there is none. It uploads the photo first, since the request carries the
 * photo's URL, then creates the business, reloads the user's info and ends on the success screen.
 */
import '@/components/business/texts';
import { useState } from 'react';
import { createBusinessAPI } from '@/api/business';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { AnimInputSelect } from '@/components/choices/AnimInputSelect';
import { AnimInput, type AnimInputProps } from '@/components/inputs/AnimInput';
import { Screen } from '@/components/layout/Screen';
import { ask } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { replaceWith } from '@/lib/navigation';
import { patiently, uploadFile } from '@/lib/photos/uploads';
import type { CreateBusinessRequest } from '@/lib/records/business.ts';
import { formatNumberPhone, getPhoneNumber } from '@/lib/tools/phones';
import { cleanTaxNumber, exampleTaxNumber, taxNumberInput } from '@/lib/tools/taxNumbers';
import { type PlainKey, translate, useTranslations } from '@/lib/translations';
import { randomId } from '@/platform/random/id';
import { withLoading } from '@/state/app/app';
import { getUserInfo } from '@/state/session/appData';
import { store } from '@/state/store';
import { ImageForm } from './ImageForm';
import { type CheckedField, dialCode, findProblem, SECTORS, SIZES, sectorKey, sizeKey } from './registration';

/**
 * The key order is the order of the inputs on screen. Everything beside `title` is passed to
 * `AnimInput` unchanged; `title` is a translation key and is written out at render.
 */
const FIELDS: Record<CheckedField, { title: PlainKey } & AnimInputProps> = {
  name: { title: 'BUSINESS_ACCOUNT.COMPANY_NAME', autoComplete: 'organization' },
  email: {
    title: 'EMAIL',
    keyboardType: 'email-address',
    autoComplete: 'email',
    autoCapitalize: 'none',
    maxLength: 200,
  },
  phone: { title: 'PHONE_NUMBER', keyboardType: 'phone-pad', autoComplete: 'tel' },
  taxCode: { title: 'BUSINESS_ACCOUNT.TAX_CODE', autoCapitalize: 'characters' },
};
/**
 * `Object.keys` is typed as plain strings. The cast holds because the `Record` type demands
 * exactly the checked fields as keys.
 */
const NAMES = Object.keys(FIELDS) as CheckedField[];

/**
 * The address is kept out of `CheckedField`, so it is never checked and may stay empty.
 */
type Form = Record<CheckedField | 'address', string> & Pick<CreateBusinessRequest, 'sector' | 'businessSize'>;

/**
 * The random id gives each upload a name of its own. An undefined result is what `register` takes
 * for a failed upload.
 */
const storeLicense = (uri: string): Promise<string | undefined> =>
  patiently(uploadFile({ uri, name: `license-${randomId()}.jpg`, type: 'image/jpeg' }, 'business'));

/** Nobody has to show it: a photo that can't be sent is no reason to wait. */
const goesWithout = async (): Promise<boolean> =>
  (await ask('BUSINESS_ACCOUNT.LICENSE_FAILED', { back: 'BTN_BACK', register: 'REGISTER_NOW' })) === 'register';

/**
 * Taking `address` out of the rest keeps its raw text from being spread into the request.
 * `license` is the local address of the photo, or undefined if none was picked.
 */
async function register({ address, ...form }: Form, license?: string): Promise<void> {
  const url = license && (await withLoading(() => storeLicense(license)));
  // Asks only when a photo was picked and has no URL. Going back stops before anything is
  // registered, and the form keeps its contents.
  if (license && !url && !(await goesWithout())) return;
  // The spread has to come first so that the trimmed and cleaned values replace the typed ones. An
  // address of only spaces trims to an empty string, which spreads nothing, so the key is left
  // out; the licence is left out in the same way without a URL.
  const result = await withLoading(() =>
    createBusinessAPI({
      ...form,
      name: form.name.trim(),
      email: form.email.trim(),
      taxCode: cleanTaxNumber(form.taxCode),
      phone: getPhoneNumber(form.phone, dialCode()),
      ...(address.trim() && { address: address.trim() }),
      ...(url && { businessLicense: [{ name: translate('BUSINESS_ACCOUNT.BUSINESS_LICENSE'), url }] }),
      businessService: '',
    }),
  );
  // A failed request leaves the user on the form with everything still filled in.
  if (!result.isSuccess) return handleError(result.error);
  // Waits for the user's info before the success screen, so that the reload has run by the time
  // the user moves on.
  await withLoading(() => store.dispatch(getUserInfo()));
  replaceWith('Success', {
    title: translate('BUSINESS_ACCOUNT.REGISTER_BUSINESS_SUCCESS'),
    subTitle: translate('BUSINESS_ACCOUNT.REGISTER_NEXT'),
    btnBottomTestID: 'btnRegistered',
  });
}

/** A company asks for its account. */
export default function RegisterBusinessAccountScreen() {
  const { t } = useTranslations();
  const [form, setForm] = useState<Form>({ name: '', email: '', phone: '', taxCode: '', address: '' });
  const [license, setLicense] = useState<string>();
  // Fields whose problems may be shown. A name can be in it more than once after repeated visits,
  // which changes nothing, as it is only asked whether it includes a field.
  const [left, setLeft] = useState<readonly CheckedField[]>([]);
  // Merges into the latest state instead of the rendered one, so two changes in quick succession
  // don't undo each other.
  const set = (fields: Partial<Form>) => setForm((before) => ({ ...before, ...fields }));
  // The check goes over all names itself instead of relying on `left`, because the state set here
  // only arrives with the next render. `register` gets the text as typed and does the tidying.
  const submit = () => {
    setLeft(NAMES);
    return NAMES.some((name) => findProblem(name, form[name])) ? undefined : register(form, license);
  };
  return (
    <Screen
      title={t('BUSINESS_ACCOUNT.CREATE')}
      footer={<PrimaryButton title={t('REGISTER_NOW')} onPress={submit} testID="btnRegister" />}
    >
      {NAMES.map((name) => {
        // `title` is separated since the input needs the translated text, not the key. The input
        // mode for the tax number is asked for at render and spread after the fixed props, so it
        // would win over one set there.
        const { title, ...input } = FIELDS[name];
        // False for a field not yet left, so a problem isn't pointed out while the user is still
        // typing it for the first time.
        const problem = left.includes(name) && findProblem(name, form[name]);
        return (
          <AnimInput
            key={name}
            isRequired
            {...input}
            {...(name === 'taxCode' && { inputMode: taxNumberInput() })}
            title={t(title)}
            value={form[name]}
            onChangeText={(text) => set({ [name]: name === 'phone' ? formatNumberPhone(text, dialCode()) : text })}
            // An empty field is only passed by, until the form is sent.
            onBlur={() => form[name] && setLeft((before) => [...before, name])}
            errorText={problem ? t(problem, { t: exampleTaxNumber() }) : undefined}
            testID={`business_${name}`}
          />
        );
      })}
      <AnimInput
        title={t('ADDRESS')}
        autoComplete="street-address"
        maxLength={300}
        value={form.address}
        onChangeText={(address) => set({ address })}
        testID="business_address"
      />
      <AnimInputSelect
        title={t('BUSINESS_ACCOUNT.BUSINESS_SECTOR')}
        titleSelect={t('BUSINESS_ACCOUNT.SELECT_BUSINESS_SECTOR')}
        data={SECTORS}
        value={form.sector}
        itemAsValue={(sector) => t(sectorKey(sector))}
        itemAsLabel={({ item }) => t(sectorKey(item))}
        itemAsChecked={({ item, itemSelected }) => item === (itemSelected ?? form.sector)}
        onConfirm={(sector) => set({ sector })}
        testID="business_sector"
      />
      <AnimInputSelect
        title={t('BUSINESS_ACCOUNT.COMPANY_SIZE')}
        titleSelect={t('BUSINESS_ACCOUNT.SELECT_COMPANY_SIZE')}
        data={SIZES}
        value={form.businessSize}
        itemAsValue={(size) => t(sizeKey(size))}
        itemAsLabel={({ item }) => t(sizeKey(item))}
        itemAsChecked={({ item, itemSelected }) => item === (itemSelected ?? form.businessSize)}
        onConfirm={(businessSize) => set({ businessSize })}
        testID="business_size"
      />
      <ImageForm title={t('BUSINESS_ACCOUNT.BUSINESS_LICENSE')} uri={license} onChange={setLicense} />
    </Screen>
  );
}
