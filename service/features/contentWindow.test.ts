/*
 * Runs one test against a started service with two phones. One member posts an opinion, the other
 * comments sixty times, the author answers one of those comments, and the commenter then opens the
 * content from the notice received. The notice carries the reply's id, so the window has to climb
 * from that reply to its comment and focus it alone.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { Phone } from '../phone';
import { startService } from '../server';

test('who is told of a reply finds the comment that it stands under', async () => {
  const service = await startService({ controls: true });
  const camille = await Phone.of('camille', service);
  const hugo = await Phone.of('hugo', service);
  const type = 'opinion';
  const post = { typeContent: type, question: 'Qui vient ?' };
  const made = await camille.ask('/app/contents/contentCreate.php', post);
  const [{ id }] = made.contentCreated as [{ id: number }];
  // Any of them could be taken for a reply that bears its number.
  for (let count = 0; count < 60; count += 1) {
    const comment = { typeContent: type, idContent: id, msg: `Moi ${count}` };
    await hugo.ask('/app/contents/comments/contentCommentAdd.php', comment);
  }
  const look = async (IDToShow: unknown) => {
    const page = await hugo.ask('/app/contents/showContent.php', { type, id, IDToShow });
    return (page as unknown as [{ comments: { id: number; focused: number }[] }])[0].comments;
  };
  const [comment] = await look(0);
  const reply = { idAnswer: comment!.id, answer: 'Super' };
  await camille.ask('/app/contents/replies/AnswersUnderAdd.php', reply);
  const told = await hugo.ask('/app/social/notifications/notificationShow.php');
  const [notice] = told.dataNotifications as [{ type: string; target: number }];
  assert.equal(notice.type, 'opinion_reply');
  // Guards the test itself: if both ids were equal, a plain search by comment id would pass
  // without looking at replies.
  assert.notEqual(Number(notice.target), comment!.id);
  const focused = (await look(notice.target)).filter((each) => Number(each.focused) === 1);
  assert.deepEqual(
    focused.map((each) => each.id),
    [comment!.id],
  );
  camille.line.close();
  hugo.line.close();
  await service.close();
});
