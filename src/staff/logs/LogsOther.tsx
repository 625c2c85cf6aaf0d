/*
 * Draws the log that the route names by its type. LogsOther looks the type up in a table of
 * components and renders the one it finds, which asks Logs.php through StaffList and draws the
 * rows. The table's components are mostly built by family, out of a type, a row shape and a
 * drawing; sign-ins have one of their own, because they show two lists and offer a decision.
 * Requests, accesses and sign-ins are laid out by Facts, the other logs by LogRow or ServerLine.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Read, Shape } from '../../shared/net/shapes';
import { id, number, record, text, textOrNull, there } from '../../shared/net/shapes';
import type { ScreenProps } from '../../shared/open/names';
import { pushScreen } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { useHeader } from '../../shared/stack/useHeader';
import { Face } from '../../shared/ui/Face';
import { RoundButton } from '../../shared/ui/RoundButton';
import type { Fact } from '../shared/CaseRow';
import { FactText } from '../shared/CaseRow';
import { Entry } from '../shared/Entry';
import { StaffList } from '../shared/StaffList';
import { LogLine } from './line';
import { LogRow } from './LogRow';
import { ServerEntry, ServerLine } from './ServerLine';

const path = '/app/admin/Logs.php';
const empty = 'Rien dans ce journal';

/** One log of the service, as it was when it was opened. */
export default function LogsOther({ route }: ScreenProps<'LogsOther'>) {
  // logName may be left out of the route; the request then carries an empty one.
  const { type, title, logName = '' } = route.params;
  useHeader({ title });
  // Looking the type up directly would also find what every object inherits, so "toString" would
  // pass for a component. With hasOwn an unknown type gives undefined, and the screen keeps its
  // title and stays empty.
  const Family = Object.hasOwn(families, type) ? families[type] : undefined;
  return Family && <Family logName={logName} />;
}

/** A log that is one list. */
function family<Row>(type: string, row: Shape<Row>, draw: (row: Row) => ReactElement) {
  // Runs while the table is built, once for each log, so a component stays the same from one
  // render to the next. Made during a render it would be a new type each time, and React would
  // mount the list afresh and lose its state.
  return ({ logName }: { logName: string }) => (
    <StaffList path={path} fields={{ typeLogs: type, logName }} rows="logs" row={row} empty={empty}>
      {draw}
    </StaffList>
  );
}

const Registration = record({
  id,
  pseudo: text,
  email: text,
  number: text,
  ip: text,
  deviceID: text,
  statusCode: number,
  date: text,
});

/**
 * An access may come without a known member. A null profile_img draws no face, and an empty pseudo
 * adds nothing to the id: 12 reads "12", but with the pseudo abc it reads "12 (Pseudo:abc)".
 */
const Access = record({
  id,
  profile_img: textOrNull,
  id_user: text,
  pseudo: text,
  ip: text,
  page: text,
  token: text,
  date: text,
});

/**
 * The keys are the types that a route may name, and they go out as typeLogs too. SignIns can be
 * used before it is written because function declarations are hoisted; the constants it needs are
 * read only when it renders, after the module has loaded.
 */
const families: Record<string, (props: { logName: string }) => ReactElement> = {
  connexions: SignIns,
  registers: family('registers', Registration, ({ date, ...one }) => (
    <Facts
      date={date}
      facts={[
        { text: 'ID : ', strong: one.id },
        { text: 'Pseudo : ', strong: one.pseudo },
        { text: 'Email : ', strong: one.email },
        { text: 'Numero : ', strong: one.number },
        { text: 'IP : ', strong: one.ip },
        { text: 'deviceID : ', strong: one.deviceID },
        { text: 'statusCode : ', strong: one.statusCode, tone: 'danger' },
      ]}
    />
  )),
  suspectAccess: family('suspectAccess', Access, ({ date, pseudo, ...access }) => (
    <Facts
      date={date}
      picture={access.profile_img}
      facts={[
        { text: 'IdUser : ', strong: `${access.id_user}${pseudo && ` (Pseudo:${pseudo})`}` },
        { text: 'IP : ', strong: access.ip },
        { text: 'page : ', strong: access.page },
        // It may open somebody else's account: its beginning is enough to tell them apart.
        { text: 'Mauvais Token : ', strong: `${access.token.slice(0, 4)}…`, tone: 'danger' },
      ]}
    />
  )),
  admin: family('admin', LogLine, (line) => {
    // Taken out into a constant so that the check still holds for TypeScript inside the handler. A
    // line that concerns no other member gets no handler.
    const { idElseUser } = line;
    return (
      <LogRow
        line={line}
        onPress={idElseUser ? () => pushScreen('UserProfile', { id: idElseUser }) : undefined}
      />
    );
  }),
  oldLogs: family('oldLogs', LogLine, (line) => (
    <LogRow line={line} onPress={() => openSheet('modalOptionsLogs', { line })} />
  )),
  nodeJS: family('nodeJS', ServerEntry, (entry) => <ServerLine hasDay entry={entry} />),
};

const SignIn = record({
  id,
  profile_img: textOrNull,
  identifiant: text,
  ip: text,
  deviceID: text,
  statusCode: number,
  date: text,
});
/**
 * attempt_nb is what tells these rows from sign-ins, in the key as in the drawing, so SignIn must
 * not gain a field of that name.
 */
const Failures = record({
  id,
  attempt_last: text,
  last_user_try: text,
  ip: text,
  attempt_nb: there(number),
});
type Row = Read<typeof SignIn> | Read<typeof Failures>;
/**
 * Failures goes first; SignIn reads the value only when that gives null or undefined.
 */
const either: Shape<Row> = (value) => Failures(value) ?? SignIn(value);

/** Who has signed in, and which addresses have failed to. */
function SignIns() {
  // The two lists may use the same ids, so caseOf sets a word before those of addresses: sign-in 7
  // stays "7", address 7 becomes "address 7", and a decision on one can't be taken for the other.
  // Only address rows have a button that decides, and it sends the row's id, not the IP it shows.
  // The attempts turn to danger above 5: 5 is still plain, 6 is not.
  return (
    <StaffList
      path={path}
      fields={{ typeLogs: 'connexions', logName: '' }}
      rows={[
        { title: 'Connexions', rows: 'logs' },
        { title: 'Tentatives IP', rows: 'dataAttempts' },
      ]}
      row={either}
      caseOf={(row) => ('attempt_nb' in row ? `address ${row.id}` : row.id)}
      empty={empty}
    >
      {(row, decide) =>
        'attempt_nb' in row ? (
          <View>
            <Facts
              date={row.attempt_last}
              facts={[
                { text: 'Identifiant : ', strong: row.last_user_try },
                { text: 'IP : ', strong: row.ip },
                {
                  text: 'Tentatives : ',
                  strong: row.attempt_nb,
                  tone: row.attempt_nb > 5 ? 'danger' : 'plain',
                },
              ]}
            />
            <RoundButton
              icon="close"
              label={`Réinitialiser les tentatives de ${row.ip}`}
              onPress={() =>
                decide({
                  path: '/app/admin/users/userProfile.php',
                  fields: { deleteAttemptIP: row.id, idUser: 0 },
                  done: 'Tentatives de connexions réinitialisées',
                })
              }
              style={styles.reset}
            />
          </View>
        ) : (
          <Facts
            date={row.date}
            picture={row.profile_img}
            facts={[
              { text: 'Identifiant : ', strong: row.identifiant },
              { text: 'IP : ', strong: row.ip },
              { text: 'deviceID : ', strong: row.deviceID },
              {
                text: 'statusCode : ',
                strong: row.statusCode,
                tone: row.statusCode === 1 ? 'green' : 'danger',
              },
            ]}
          />
        )
      }
    </StaffList>
  );
}

interface FactsProps {
  date: string;
  /**
   * Registrations and failed addresses leave it out; like null, that draws no face and the words
   * take the full width.
   */
  picture?: string | null;
  facts: readonly Fact[];
}

/** What a log says of one request; all of it can be copied. */
function Facts({ date, picture, facts }: FactsProps) {
  // tone="plain" stands before the spread so that a fact's own tone wins over it. The text of a
  // fact is its key, so two facts of one entry must not share the same text.
  return (
    <Entry>
      <View style={styles.facts}>
        {picture && <Face picture={picture} size={40} />}
        <View style={styles.words}>
          {facts.map((fact) => (
            <FactText selectable key={fact.text} tone="plain" {...fact} />
          ))}
          <FactText text={date} />
        </View>
      </View>
    </Entry>
  );
}

/**
 * reset lies over the entry's top right corner and takes no room from the facts. It is placed
 * within the View that holds both the entry and the button.
 */
const styles = StyleSheet.create({
  facts: { flexDirection: 'row', gap: 12 },
  words: { flex: 1 },
  reset: { position: 'absolute', top: 8, right: 8 },
});
