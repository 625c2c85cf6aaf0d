/*
 * Draws one report as a card: who reported what, the reason, the pictures that go with it, and
 * what can be done about it. `treated` splits it in two: an open report shows the pin, the
 * options, the quoted content and the buttons, a treated one shows who dealt with it and how. All
 * but the buttons sits in an inner view, of which a picture can be taken for the sheet that treats
 * the report. What becomes of the case in the list is left to the two callbacks. Said, the line
 * that sums a report up, is also used by the history.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { snapshot } from '../../platform/share';
import { pushScreen } from '../../shared/open/navigation';
import { openSheet } from '../../shared/open/openSheet';
import { Card } from '../../shared/ui/Card';
import { Face } from '../../shared/ui/Face';
import { inRow } from '../../shared/ui/inRow';
import { Icon } from '../../shared/ui/pictures/Icon';
import { RoundButton } from '../../shared/ui/RoundButton';
import { Squeeze } from '../../shared/ui/Squeeze';
import { linesOf } from '../../shared/ui/tall';
import { Text } from '../../shared/ui/Text';
import { useColors } from '../../shared/ui/theme';
import { Touchable } from '../../shared/ui/Touchable';
import { ActionButton } from '../shared/Actions';
import { FactText } from '../shared/CaseRow';
import { ContentQuote } from '../shared/ContentQuote';
import { Media } from '../shared/Media';
import { useTones } from '../shared/tones';
import type { Report } from './records';
import { isOurs, showStory, wayTo } from './report';

/** From here on it is said how often somebody has been reported before. */
const many = 10;

/**
 * Both callbacks are required, though a treated card shows no buttons and so uses neither.
 */
interface ReportCardProps {
  report: Report;
  /** What staff have noted on the reported account. */
  pin?: string;
  /**
   * Called straight on the press: the card itself asks for no confirmation.
   */
  onDelete: () => void;
  /**
   * Passed on to the treating sheet and not called by the card.
   */
  onTreated: () => void;
}

/** Who has reported what of whom, and why. */
export function ReportCard({ report, pin, onDelete, onTreated }: ReportCardProps) {
  // Points to the inner view and not to the Card, so the row of buttons stays out of the picture.
  const card = useRef<View>(null);
  const { backgroundColor } = useColors();
  const { danger, orange } = useTones();
  // The three picture fields are independent: each one that is filled is drawn from its own
  // folder. `earlier` must exceed `many` to be shown: 10 shows nothing, 11 shows "11 anciens
  // signalements" and leads to the history of the reported account.
  const { treated, content, media, photo, photoVuzidirizo, lastReportsNb: earlier } = report;
  // Tints the card. The tint is laid a second time inside the inner view, because that view's own
  // background would cover the one on the Card.
  const isOfService = isOurs(report);
  // May be empty, when there is nowhere to go: the first button is then left out and the delete
  // button gets an icon.
  const way = wayTo(report);

  // `collapsable={false}` keeps Android from flattening the inner view away, which would leave
  // nothing to take a picture of. It has its own background because the Card's lies outside the
  // picture. For reports by the service, the quote gets that same plain background to stand out
  // from the tint.
  return (
    <Card style={[styles.card, isOfService && styles.ours]}>
      <View ref={card} collapsable={false} style={{ backgroundColor }}>
        {isOfService && <View style={[StyleSheet.absoluteFill, styles.ours]} />}
        <View style={styles.top}>
          <Text size="date" color="quiet">
            {report.date}
          </Text>
          {treated ? (
            <View style={styles.treated}>
              <FactText text="Traité par " strong={report.treatedBy} tone="green" />
              {report.action_on_report && (
                <FactText
                  text={`Action : ${report.action_on_report}`}
                  tone={report.action_on_report === 'deletedReport' ? 'quiet' : 'green'}
                />
              )}
            </View>
          ) : (
            <>
              <View style={styles.fill}>
                {pin !== undefined && (
                  <FactText text="📌 " strong={`Epinglé : ${pin}`} tone="danger" />
                )}
              </View>
              <RoundButton
                icon="dots-horizontal"
                label="Options du signalement"
                onPress={() => openSheet('modalOptionsReport', { report })}
              />
            </>
          )}
        </View>
        <Said report={report} />
        <View style={styles.why}>
          <Text numberOfLines={linesOf(report.reportMsg)} color={orange.ink} style={styles.reason}>
            <Text weight="bold" color={orange.ink}>
              {'Raison : '}
            </Text>
            {report.reportMsg}
          </Text>
          {earlier > many && (
            <Squeeze
              onPress={() => pushScreen('ReportsHistory', { idUser: report.idUserReported })}
              style={styles.area}
            >
              <View style={[styles.pill, { backgroundColor: danger.ground }]}>
                <Text size="username" weight="bold" color={danger.ink}>
                  {`${earlier} anciens signalements`}
                </Text>
                <Icon name="chevron-right" size={16} color="danger" />
              </View>
            </Squeeze>
          )}
        </View>
        {media && (
          <Media
            folder="admin/reports_medias/"
            file={media}
            label="Media du signalement"
            caption={`Media envoyé par ${report.pseudoUser}`}
            whole
            style={styles.media}
          />
        )}
        {photo && (
          <Media
            folder="contents/stories/medias/"
            file={photo}
            label="Story signalée"
            onPress={() => showStory(report)}
            style={styles.media}
          />
        )}
        {photoVuzidirizo && (
          <Media
            folder="events/vuzidirizo_medias/"
            file={photoVuzidirizo}
            label="Photo signalée"
            style={styles.media}
          />
        )}
        {!treated && content && (
          <ContentQuote item={content} style={[styles.media, isOfService && { backgroundColor }]} />
        )}
      </View>
      {!treated && (
        <View style={styles.actions}>
          {way && <ActionButton label={way.label} tone="plain" onPress={way.open} />}
          <View style={styles.main}>
            <ActionButton
              label="Traiter"
              icon="gavel"
              tone="orange"
              onPress={() =>
                openSheet('modalTreatReport', {
                  report,
                  // A function, so that the picture is taken when the sheet asks for it and not
                  // when it opens. With a `treatedType` there is none, and the sheet gets null at
                  // once instead of a promise.
                  picture: () => (report.treatedType ? null : snapshot(card)),
                  onTreated,
                })
              }
            />
          </View>
          <ActionButton
            label="Supprimer"
            icon={way ? undefined : 'trash-can-outline'}
            tone="quiet"
            onPress={onDelete}
          />
        </View>
      )}
    </Card>
  );
}

/** "zoe a signalé le commentaire 90412 de nathan" */
export function Said({ report }: { report: Report }) {
  // `pseudoUser` is who reported, `pseudoElseUser` whose content it is. Without the latter " de "
  // goes too, and the line ends after the object: "zoe a signalé le commentaire 90412".
  const { id_user: id, pseudoUser, pseudoElseUser } = report;
  // The face is 30 wide, and a `hitSlop` of 7 on either side makes 44 to touch, the same as the
  // minimum height used elsewhere on the card.
  return (
    <View style={styles.said}>
      <Touchable
        accessibilityLabel={`@${pseudoUser}`}
        hitSlop={7}
        onPress={() => pushScreen('UserProfile', { id })}
      >
        <Face picture={report.profileImgUser} size={30} />
      </Touchable>
      <Text color="quiet" style={styles.fill}>
        <Text weight="bold" color="quiet">
          {pseudoUser}
        </Text>
        {' a signalé '}
        <Text weight="bold" color="mainTextColor">{`${report.type} ${report.id_object}`}</Text>
        {pseudoElseUser && ' de '}
        <Text weight="bold" color="quiet">
          {pseudoElseUser}
        </Text>
      </Text>
    </View>
  );
}

/**
 * `top` reaches 10 past the right edge so the options button sits further out; `treated` adds the
 * 10 back for its text. `area` gives the pill, 26 high, 44 to touch, and the pill's radius of 13
 * is half its height. `minWidth: 0` in `fill` lets long text shrink instead of pushing its
 * neighbours out.
 */
const styles = StyleSheet.create({
  card: { marginTop: 8, marginBottom: 4, paddingTop: 0, paddingBottom: 8, paddingHorizontal: 14 },
  // Filed by the service itself.
  ours: { backgroundColor: 'rgba(250,189,5,.2)', boxShadow: 'none' },
  top: { ...inRow(8), minHeight: 44, marginRight: -10 },
  treated: { flex: 1, alignItems: 'flex-end', marginRight: 10 },
  fill: { flex: 1, minWidth: 0 },
  said: { flexDirection: 'row', gap: 10 },
  why: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 8,
    minHeight: 32,
  },
  // On a small phone the reason has the line to itself: not if it could shrink.
  reason: { flexGrow: 1, flexBasis: 110 },
  area: { minHeight: 44, justifyContent: 'center' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 26,
    paddingLeft: 10,
    paddingRight: 6,
    borderRadius: 13,
  },
  media: { marginTop: 8 },
  actions: { flexDirection: 'row', gap: 8, marginTop: 8 },
  main: { flex: 1.4, flexDirection: 'row' },
});
