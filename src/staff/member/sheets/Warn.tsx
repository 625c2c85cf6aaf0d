import { useUnsentText } from '../../../shared/media/unsent';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { sendRequest, useRequest } from '../../../shared/ask/useRequest';
import { session } from '../../../shared/net/session';
import { number, record, text } from '../../../shared/net/shapes';
import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { Field } from '../../../shared/ui/Field';
import { RoundButton } from '../../../shared/ui/RoundButton';
import { SheetPanel } from '../../../shared/ui/SheetPanel';
import { Spinner } from '../../../shared/ui/Spinner';
import { Text } from '../../../shared/ui/Text';
import { showToast } from '../../../shared/ui/Toast';
import { Chips, Reasons } from '../../shared/Choices';
import { tellDone, whenDecided } from '../../shared/DoneBar';
import { useMayShutOut } from '../../shared/rank';
import { unjudged } from '../../shared/steps';
import { notByOthers, treated } from '../../shared/treated';
import type { Account } from '../records';
import { actOn, useAccount } from '../account';

const badPicture = 'Suppression PP (Photo de profil inapp.)';
const reasons = [
  'Contenu inapproprié',
  'Insultes',
  'Arnaque / Fake',
  'Message inapproprié',
  'Spam / Harcèlement',
  'Tricherie',
  badPicture,
  'Demande changement pseudo (Pseudo inapproprié)',
  'Question inapproprié',
];
const kinds = [
  ['Avertissement', 0],
  ['Amende uniquement', 1],
] as const;

/** Warns a member, or takes a part of their Doro. A touch on a reason sends it. */
export default function Warn({ reported, ...props }: SheetProps<'modalAdminAvert'>) {
  const about = useAccount(props);
  const { account, change } = about;
  const { pseudo, gigs } = account;
  const mayShutOut = useMayShutOut(account.id);
  const { busy, close, replace } = useSheet();
  const report = reported?.report;
  const [kind, setKind] = useState<number>(0);
  const [percent, setPercent] = useState(-1);
  const [written, setWritten, forget] = useUnsentText(`warning ${account.id}`);
  const isFine = kind === 1;
  const fineOf = (each: number) => Math.trunc((gigs * each) / 100);
  const fine = fineOf(percent);

  /** What the answer would have told of a warning; of a fine the record knows only what is left. */
  const toldOf = (reason: string) => (now: Account) => {
    const own = now.averts.filter((one) => one.id_user === account.id);
    const given = own.find(
      (one) =>
        one.reason.trim() === reason.trim() &&
        one.pseudoUserAvert === session.pseudoUserSession &&
        account.averts.every(({ id }) => id !== one.id),
    );
    return !isFine && given ? { IDInsert: given.id, nbAverts: own.length } : null;
  };
  const [send] = useRequest((reason: string) => {
    const warning = actOn(about, {
      path: '/app/admin/users/userAvert.php',
      fields: {
        userAvert: 1,
        idUser: account.id,
        reason,
        subjectContentReported: reported?.subject ?? 'null',
        typeContentReported: reported?.type ?? 'null',
        typeStatusAvert: kind,
        percentGigsPenalty: percent,
      },
      files: {
        imageUrl: reported?.picture
          ? { uri: reported.picture, name: 'temp.jpg', type: 'jpeg' }
          : undefined,
      },
      // A fine leaves no warning behind.
      shape: record({ IDInsert: text, nbAverts: number }),
      sheet: 'stays',
      onDone({ IDInsert, nbAverts }) {
        forget();
        if (report) {
          sendRequest(treated(report.id, 'deletedAndAverted'));
          report.settle();
        }
        const warning = {
          id: IDInsert,
          id_user: account.id,
          pseudo,
          reason,
          date: '1s',
          pseudoUserAvert: session.pseudoUserSession,
          picture: null,
        };
        change(isFine ? { gigs: gigs - fine } : { averts: [warning, ...account.averts] });
        if (nbAverts === 3 && !account.isBanned && mayShutOut)
          return replace('modalAdminBanAsk', { account, change });
        const isBadPicture = reason === badPicture;
        if (isBadPicture) replace('modalFakeCheck', { account, change, deletes: true });
        else close();
        // Behind the next sheet nobody would read it.
        (isBadPicture ? showToast : tellDone)(
          isFine
            ? `${pseudo} a reçu une amende de ${percent}% de ses gigs`
            : `${pseudo} dispose désormais de ${nbAverts} avertissement${nbAverts > 1 ? 's' : ''}`,
        );
      },
      told: toldOf(reason),
      onRefused: whenDecided(close),
    });
    if (!report) return warning;
    // Two who treat one report warn its member once.
    const waits = unjudged(notByOthers(report.id));
    return {
      ...warning,
      async post(signal) {
        const ready = await waits(signal);
        return ready.outcome === 'done' ? warning.post!(signal) : ready;
      },
    };
  });

  function warn(reason: string) {
    if (isFine && percent === -1) showToast("Selectionne d'abord la somme de l'amende");
    else void send(reason);
  }

  return (
    <SheetPanel
      title={`Avertir ${pseudo} (ID : ${account.id})`}
      right={isFine && <Text weight="bold">{`${gigs} Doro`}</Text>}
    >
      <View style={styles.body}>
        <Chips<number> of={kinds} chosen={kind} onChoose={setKind} />
        {isFine && (
          <Chips
            danger
            of={[10, 20, 30, 40, 50].map((each) => [`${each}% · ${fineOf(each)}`, each] as const)}
            chosen={percent}
            onChoose={setPercent}
          />
        )}
        {busy ? <Spinner /> : <Reasons of={reasons} onPress={warn} />}
        <Field
          label="Autre..."
          value={written}
          editable={!busy}
          onChangeText={setWritten}
          right={
            written.trim() !== '' && (
              <RoundButton icon="send" label="Envoyer" busy={busy} onPress={() => warn(written)} />
            )
          }
        />
      </View>
    </SheetPanel>
  );
}

const styles = StyleSheet.create({ body: { gap: 10, padding: 5 } });
