import { useNavigation } from '../../../shared/open/navigation';
import { useSheet } from '../../../shared/open/openSheet';
import { OptionRow } from '../../../shared/ui/OptionRow';
import type { Report } from '../records';
import { kindOf, wayTo } from '../report';

interface SeeReportedProps {
  report: Report;
  label: string;
}

/** Leads to what was reported. A profile is reached as the member's own. */
export function SeeReported({ report, label }: SeeReportedProps) {
  const { close } = useSheet();
  const navigation = useNavigation();
  const { report_type: kind, id_object: idContent } = report;
  if (kind === 'profile') return null;
  // Of what was said somewhere it is the message that counts, not the place.
  const way = ['group_msg', 'msg_zuzozodov'].includes(kind) ? null : wayTo(report);

  function see() {
    if (!way) {
      navigation.replace('ContentsFullscreen', { idContent, typeContent: kindOf(report) });
      return;
    }
    close();
    way.open();
  }
  return <OptionRow icon="eye-outline" color="mainTextColor" label={label} onPress={see} />;
}
