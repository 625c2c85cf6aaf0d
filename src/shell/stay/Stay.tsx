import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { nameReporter } from '../../platform/issueReports';
import { useAdBreaks } from '../../shared/ads/adBreaks';
import { useAppSocket } from '../../shared/ask/appSocket';
import { session } from '../../shared/net/session';
import { dispatch, getState } from '../../shared/state/store';
import { useAccountNews } from './useAccountNews';
import { useNews } from './useNews';
import { usePush } from './usePush';
import { useReturn } from './useReturn';

/** What the app itself does while a member is signed in, whatever screen is open. It starts in this order. */
export default function Stay() {
  usePush();
  useReporter();
  useAdBreaks();
  useAccountNews();
  useAppSocket();
  useNews();
  useReturn();
  useSelectedTab();
  return null;
}

function useReporter() {
  useEffect(() => nameReporter(session.idUserSession, { pseudo: session.pseudoUserSession }), []);
}

/** The tab bar marks Home also when something else than a touch on it led here. */
function useSelectedTab() {
  const focused = useIsFocused();
  useEffect(() => {
    if (focused && getState().mainReducer.selectedCategory !== 'Home') {
      dispatch({ type: 'SET_CATEGORY', value: 'Home' });
    }
  }, [focused]);
}
