/*
 * Holds the one client for calls and decides which call is on the screen. It offers makeCall and
 * openCall to the rest of the app through the call holder, and takes them back before it closes
 * the client on unmounting. Calls come in from the client through useCalls; shownId says which of
 * them ActiveCall gets, fullId which one is opened in full.
 */
import './texts';
import { useEffect, useEffectEvent, useState } from 'react';
import { sounds } from '@/lib/built/sounds';
import { PermissionHelpers } from '@/lib/dialogs/permissions';
import type { User } from '@/lib/records/account.ts';
import { type CallClient, openCalls, useCalls } from '@/platform/calls';
import { type CallRequest, renewCallToken, setCallHolder } from '@/state/app/voiceCalls';
import { useAppDispatch, useAppSelector } from '@/state/store';
import { ActiveCall } from './ActiveCall';
import { isOver } from './callingState';
import { noteCall, noteEarlierCall } from './noteCall';
import { callNote } from './slice';

interface VoiceCallV2Props {
  user: User;
  token: string;
}

/** The calls of the customer who is signed in, wherever in the app they reach them. */
export default function VoiceCallV2({ user, token }: VoiceCallV2Props) {
  const dispatch = useAppDispatch();
  // Kept in state, so that all renders share one client; it holds the user and token of the first
  // render, and later props don't reach it.
  const [client] = useState(() => {
    const { _id: id, name, avatar: image } = user;
    const tones = { ringback: sounds.soundRingback.source, busy: sounds.soundBusy.source };
    const onDenied = () => dispatch(renewCallToken());
    return openCalls({ user: { id, name, image }, token, tones, onDenied });
  });
  const [shownId, show] = useState<string>();
  const [fullId, setFullId] = useState<string>();

  // The running call is looked up twice, because another may come in while the customer answers
  // the question about the microphone. If there is one, it opens in full and no new call starts.
  const makeCall = async (line: CallClient, { aliasTo, chatId, taskId }: CallRequest): Promise<void> => {
    const current = () => line.getCalls().findLast((call) => !isOver(call));
    // One at a time.
    if (!current() && !(await PermissionHelpers.checkRequestMicrophone())) return;
    const running = current();
    if (running) return setFullId(running.id);
    const id = line.start({ id: aliasTo._id, name: aliasTo.name, image: aliasTo.avatar });
    dispatch(noteCall(line, { id, chatId, taskId }));
    setFullId(id);
  };
  const offer = useEffectEvent(() => {
    if (!client) return;
    setCallHolder({
      makeCall: (request) => makeCall(client, request),
      openCall: setFullId,
      forgetPushes: client.forgetPushes,
    });
  });
  useEffect(() => {
    offer();
    return () => {
      setCallHolder(null);
      client?.close();
    };
  }, [client]);

  const note = useAppSelector(callNote.select(({ open }) => open));
  useEffect(() => {
    // A note whose id is among the client's calls belongs to a call of this session; only others
    // count as earlier ones.
    if (!client || !note || client.getCalls().some(({ id }) => id === note.id)) return;
    void dispatch(noteEarlierCall(client, note));
  }, [client, note, dispatch]);

  const calls = useCalls(client);
  const shown = calls.find(({ id }) => id === shownId);
  // Whoever rings meanwhile waits for the end of this one.
  const next = shown ?? calls.findLast((call) => !isOver(call));
  // An ended call stays shown, as it is still found by its id, until onGone clears shownId; then
  // the last call that isn't over follows. With equal ids nothing is set, which ends the extra
  // rendering.
  if (next?.id !== shownId) show(next?.id);
  if (!client || !shown) return null;
  return (
    <ActiveCall
      key={shown.id}
      client={client}
      call={shown}
      isFull={fullId === shown.id}
      setFull={(isFull) => setFullId(isFull ? shown.id : undefined)}
      onGone={() => show(undefined)}
    />
  );
}
