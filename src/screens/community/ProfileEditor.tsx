/*
 * Lets customers change their name, bio, picture and medal. Form keeps just the edits and lays
 * them over the stored profile; name, bio and picture are sent together by the button, while a
 * medal is saved as soon as it is chosen in a dialog. Both ways end in save, which updates the
 * server, fetches the member again and carries the new name and picture into posts already loaded.
 * Opened with the id of a medal not in use, the screen looks it up among the owned ones and offers
 * it.
 */
import '@/components/community/texts';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { CommunityAPI } from '@/api/community';
import { PrimaryButton } from '@/components/buttons/PrimaryButton';
import { Touchable } from '@/components/buttons/Touchable';
import { CachedImage } from '@/components/images/CachedImage';
import { FormField } from '@/components/inputs/FormField';
import { Needed } from '@/components/inputs/needs';
import { BlockView } from '@/components/layout/BlockView';
import { Grid } from '@/components/layout/Grid';
import { Screen } from '@/components/layout/Screen';
import { FaceToChange } from '@/components/panels/FaceToChange';
import { CText } from '@/components/text/CText';
import { markStale } from '@/lib/backend/answers';
import { useLoaded } from '@/lib/backend/loaded';
import { ask, tell } from '@/lib/dialogs/dialogs';
import { handleError } from '@/lib/dialogs/errors';
import { goBack, type ScreenProps } from '@/lib/navigation';
import { patiently } from '@/lib/photos/uploads';
import type { CommunityUser, Medal, UpdateCommunityProfile } from '@/lib/records/community.ts';
import { trackingCommunityClick } from '@/lib/reports/trackers';
import { THEME } from '@/lib/theme';
import { validateName } from '@/lib/tools/validation';
import { getTextWithLocale, useTranslations } from '@/lib/translations';
import { withLoading } from '@/state/app/app';
import { getMember } from '@/state/app/communityMember';
import { changeAt, getProfile, inPosts } from './lists';
import { PostSkeleton } from './PostSkeleton';
import { Face, useMember } from './people';
import { storePhotos } from './sending';

/**
 * Shared by the offer of a new medal and the dialog for changing it. Being defined once, it stays
 * the same function from render to render for useLoaded.
 */
const getMedals = () => CommunityAPI.getOwnedMedalsAPI();

interface MedalsProps {
  medals: readonly Medal[];
  used?: string;
  onChoose: (id: string) => void;
}

/**
 * Starts with the medal in use, and confirming is disabled while that is still the choice. With
 * none in use and none chosen the button can be pressed, but nothing is answered.
 */
function Medals({ medals, used, onChoose }: MedalsProps) {
  const { t, locale } = useTranslations();
  const [chosen, choose] = useState(used);
  return (
    <BlockView gap={THEME.MARGIN.large2}>
      <Needed text={!chosen && t('CHOICE_IS_REQUIRED')}>
        <Grid columns={3} role="radiogroup" aria-label={t('COMMUNITY.MEDALS')}>
          {medals.map(({ _id, icon, text }) => (
            <Touchable
              key={_id}
              role="radio"
              aria-checked={_id === chosen}
              onPress={() => choose(_id)}
              style={[styles.medal, _id === chosen && styles.chosen]}
              testID={`medal_${_id}`}
            >
              <CachedImage source={{ uri: icon }} style={styles.icon} />
              <CText center size={12} numberOfLines={2}>
                {getTextWithLocale(text, locale)}
              </CText>
            </Touchable>
          ))}
        </Grid>
      </Needed>
      <PrimaryButton
        title={t('CONFIRM')}
        isSubmit
        disabled={used !== undefined && chosen === used}
        onPress={() => chosen && onChoose(chosen)}
        testID="btnUseMedal"
      />
    </BlockView>
  );
}

/** True once it is saved; then it shows on everything that the customer has written. */
async function save(changes: UpdateCommunityProfile): Promise<boolean> {
  const result = await withLoading(() => CommunityAPI.updateUserProfileAPI(changes));
  if (!result.isSuccess) {
    await handleError(result.error);
    return false;
  }
  // The profile is stored by now. Should fetching the member fail, the result is still true and
  // just the refreshing of local copies is left out.
  const member = await withLoading(getMember);
  const me = member.isSuccess ? member.data : null;
  if (me) {
    // The profile screen loads under the same function and id, so its kept answer no longer counts
    // as current.
    markStale(getProfile, me._id);
    const { name, avatar } = me;
    // Posts carry a copy of their author, so the new name and avatar have to be written into each
    // of them. Posts by others are returned as the same object.
    const places = inPosts((post) =>
      post.userInfo._id === me._id ? { ...post, userInfo: { ...post.userInfo, name, avatar } } : post,
    );
    // The request that changeAt takes has been made already, so it is handed the answer at hand
    // and nothing is sent twice.
    await changeAt(places, async () => result);
  }
  return true;
}

/**
 * Sends the medal alone, so unsaved edits in the form are neither sent nor lost. The outcome needs
 * no look here, as save reports a failure itself.
 */
async function takeMedal(medalId: string): Promise<void> {
  trackingCommunityClick('UserCommunityUpdateProfile', 'ChangeBadge');
  await save({ medalId });
}

function NewMedal({ icon, text, description }: Medal) {
  const { locale } = useTranslations();
  return (
    <BlockView horizontal gap={THEME.MARGIN.medium2}>
      <CachedImage source={{ uri: icon }} style={styles.newIcon} />
      <CText bold center color={THEME.PRIMARY_COLOR}>
        {getTextWithLocale(text, locale)}
      </CText>
      {description ? <CText center>{getTextWithLocale(description, locale)}</CText> : null}
    </BlockView>
  );
}

/**
 * Any answer but 'use' leaves the medal in use as it is.
 */
async function offerMedal(medal: Medal): Promise<void> {
  const answers = { later: 'ANSWER.NOT_NOW', use: { text: 'COMMUNITY.USED_NOW', testID: 'btnUseNewMedal' } } as const;
  const answer = await ask('COMMUNITY.NEW_BADGE', answers, { content: <NewMedal {...medal} />, isLocked: true });
  if (answer === 'use') await takeMedal(medal._id);
}

function Form({ me, medalId }: { me: CommunityUser; medalId?: string }) {
  const { t, locale } = useTranslations();
  // A third of the window's width, with the width counted as 430 at most: 390 gives 130, and 1000
  // gives 143.
  const side = Math.round(Math.min(useWindowDimensions().width, 430) / 3);
  // Over the profile as it is by now.
  const [changes, setChanges] = useState<{ name?: string; bio?: string; avatar?: string }>({});
  // The defaults step in for undefined alone. A field emptied to '' stays empty, which is how a
  // bio can be deleted.
  const { name = me.name, bio = me.bio, avatar = me.avatar } = changes;
  // Merges into the latest edits, not into those of this render, so two changes in quick
  // succession both stay.
  const change = (next: typeof changes) => setChanges((others) => ({ ...others, ...next }));
  // Without a medal in the params, or with the one already in use, useLoaded gets null and no
  // medals are fetched for an offer.
  const isNews = medalId !== undefined && medalId !== me.medalInUse?._id;
  const news = useLoaded(isNews ? getMedals : null).data?.find(({ _id }) => _id === medalId);
  const offer = useEffectEvent(() => news && void offerMedal(news));
  // Depends on the id, so the same medal arriving as a new object does not open the dialog again.
  // The effect event reads the current `news` without being a dependency. Once the medal is in
  // use, `news` becomes undefined and the effect does nothing.
  useEffect(() => offer(), [news?._id]);
  // The name counts without outer spaces: 'Anna ' over a stored 'Anna' is no change and keeps the
  // button disabled. The bio is compared as typed.
  const hasChanged = name.trim() !== me.name || bio !== me.bio || avatar !== me.avatar;

  const submit = async () => {
    trackingCommunityClick('UserCommunityUpdateProfile', 'UpdateProfile');
    let address = avatar;
    // A newly picked face has to be stored first, as the profile needs the address that comes back
    // and not the one picked. If none comes back, nothing is saved and the edits stay in the form.
    if (avatar !== me.avatar) {
      const stored = await withLoading(() => patiently(storePhotos([{ imageUrl: avatar, thumbnailUrl: avatar }])));
      if (!stored?.[0]) return tell('ERROR_TRY_AGAIN');
      address = stored[0].imageUrl;
    }
    // Sends just what differs: a changed bio alone gives { bio }, because spreading false adds no
    // key.
    const isSaved = await save({
      ...(name.trim() !== me.name && { name: name.trim() }),
      ...(bio !== me.bio && { bio }),
      ...(address !== me.avatar && { avatar: address }),
    });
    if (isSaved) goBack();
  };
  const changeMedal = async () => {
    const medals = await withLoading(getMedals);
    if (!medals.isSuccess) return handleError(medals.error);
    // The dialog's `answer` goes to Medals as onChoose, so confirming there resolves the promise
    // with the medal's id. Closing without a choice must yield something falsy for the check below
    // to leave the medal alone.
    const chosen = await ask<string>('COMMUNITY.MEDALS', (answer) => (
      <Medals medals={medals.data} used={me.medalInUse?._id} onChoose={answer} />
    ));
    if (chosen) await takeMedal(chosen);
  };
  return (
    <Screen
      title={t('COMMUNITY.EDIT_PROFILE')}
      footer={
        <PrimaryButton
          title={t('COMMUNITY.SAVE')}
          isSubmit
          disabled={!hasChanged}
          onPress={submit}
          testID="btnSaveProfile"
        />
      }
    >
      <FaceToChange label="COMMUNITY.CHANGE_AVATAR" size={side} onChoose={(face) => change({ avatar: face })}>
        <Face avatar={avatar} size={side} />
      </FaceToChange>
      <FormField
        label="COMMUNITY.NAME"
        value={name}
        onChangeText={(text) => change({ name: text })}
        maxLength={40}
        isRequired
        // Names from before this rule may stay.
        isRight={(text) => text === me.name || validateName(text)}
        error="MESSAGE_NAME_INVALID"
        testID="inputName"
      />
      <FormField
        multiline
        label="COMMUNITY.BIO"
        value={bio}
        onChangeText={(text) => change({ bio: text })}
        maxLength={400}
        inputStyle={styles.bio}
        testID="inputBio"
      />
      {me.medalInUse ? (
        <BlockView gap={12}>
          <BlockView row horizontal jBetween>
            <CText flexShrink bold>
              {t('COMMUNITY.MEDALS')}
            </CText>
            <Touchable hitSlop={12} onPress={changeMedal} testID="btnChangeMedal">
              <CText bold color={THEME.SECONDARY_COLOR}>
                {t('EDIT')}
              </CText>
            </Touchable>
          </BlockView>
          <BlockView center style={styles.used}>
            <CachedImage source={{ uri: me.medalInUse.icon }} style={styles.icon} />
            <CText>{getTextWithLocale(me.medalInUse.text, locale)}</CText>
          </BlockView>
        </BlockView>
      ) : null}
    </Screen>
  );
}

/** How the customer appears to the others. */
export default function ProfileEditor({ route: { params } }: ScreenProps<'UserCommunityProfileUpdate'>) {
  const { t } = useTranslations();
  const me = useMember();
  // Form reads its starting values straight from `me`, so it is mounted once the member is known.
  // The params may be missing altogether when no medal is to be offered.
  return me ? (
    <Form me={me} medalId={params?.medalId} />
  ) : (
    <Screen title={t('COMMUNITY.EDIT_PROFILE')}>
      <PostSkeleton />
    </Screen>
  );
}

const styles = StyleSheet.create({
  bio: { minHeight: 80 },
  icon: { width: 64, height: 64 },
  used: { gap: 8, padding: THEME.MARGIN.medium2, borderRadius: 15, backgroundColor: THEME.BG_COLOR2 },
  medal: {
    flex: 1,
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 4,
    paddingVertical: THEME.MARGIN.medium2,
    borderWidth: 1,
    borderColor: THEME.BORDER_LIGTH_GRAY,
    borderRadius: 15,
  },
  chosen: { borderColor: THEME.PRIMARY_COLOR, backgroundColor: THEME.COLOR.lightOrange2 },
  newIcon: { width: 140, height: 140 },
});
