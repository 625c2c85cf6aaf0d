import { trade } from '../../../shared/ask/trade';
import { useRequest } from '../../../shared/ask/useRequest';
import { record } from '../../../shared/net/shapes';
import type { SheetProps } from '../../../shared/open/names';
import { useSheet } from '../../../shared/open/openSheet';
import { useTexts } from '../../../shared/words/texts';
import { DuelResult, path } from '../records';
import { ZuzozOdov } from '../texts';
import { Accept, isGone } from './Accept';

const Fought = record({ infoResultDuel: DuelResult });

export default function AcceptDuel({
  duelInfo,
  onResult,
  onGone,
}: SheetProps<'modalZuzozOdovAcceptDuel'>) {
  const words = useTexts(ZuzozOdov);
  const { replace } = useSheet();
  const { id, id_user: launcher, pseudo, message } = duelInfo;

  const [accept, accepting] = useRequest(() =>
    trade({
      path: path.actions,
      fields: { action: 'acceptDuel', idDuel: message, idMessage: id },
      shape: Fought,
      gain: ({ infoResultDuel: { winner, gigs } }) => (winner === launcher ? -gigs : gigs),
      sheet: 'stays',
      onDone({ infoResultDuel: duelResult }) {
        onResult(duelResult);
        replace('modalZuzozOdovDuelResult', {
          duelResult,
          won: duelResult.winner !== launcher,
        });
      },
      onRefused(code) {
        if (isGone(code)) onGone();
      },
    }),
  );

  return (
    <Accept
      challenge={duelInfo}
      title={words.launchADuel}
      text={`${words.acceptDuelDesc} ${pseudo}, ${words.acceptDuelDesc2}.`}
      busy={accepting}
      onAccept={() => void accept()}
    />
  );
}
