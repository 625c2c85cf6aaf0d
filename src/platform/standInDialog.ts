import { say } from './standIn';

interface Question {
  title: string;
  text?: string;
  picture?: string;
  /** A line to type into. */
  field?: { label: string; value: string; type?: string };
  /** The buttons; closing the dialog otherwise answers null. */
  answers: string[];
  /** One more, for whoever wants none of them: it answers null. */
  canCancel?: boolean;
}

/** Asks in a browser what the phone or an outside service would ask in a window of its own. */
export function ask(question: Question): Promise<{ answer: string | null; typed: string }> {
  const { title, text, picture, field, answers, canCancel } = question;
  const dialog = part('dialog', { ariaLabel: title });
  const { label = '', value = '', type = 'text' } = field ?? {};
  const line = part('input', { ariaLabel: label, type, value });
  dialog.append(part('style', { textContent: look }), part('h2', { textContent: title }));
  if (text) dialog.append(part('p', { textContent: text }));
  if (picture) dialog.append(part('img', { src: picture }));
  if (field) dialog.append(line);
  const button = (textContent: string, answer: string, className = '') =>
    part('button', { textContent, className, onclick: () => dialog.close(answer) });
  dialog.append(...answers.map((answer) => button(answer, answer)));
  if (canCancel) dialog.append(button(say('Annuler', 'Cancel'), '', 'quiet'));

  return new Promise((resolve) => {
    dialog.onclose = () => {
      dialog.remove();
      resolve({ answer: dialog.returnValue || null, typed: line.value });
    };
    document.body.append(dialog);
    dialog.showModal();
  });
}

const look = `
  dialog[open] {
    display: grid; gap: 12px; width: min(286px, 80vw); padding: 20px; border: 0;
    border-radius: 20px; color: #222; background: #fff;
    font: 15px/20px 'SignikaNegative-Regular', system-ui;
  }
  dialog > * { margin: 0; font: inherit; }
  dialog h2 { font-size: 19px; line-height: 24px; }
  dialog p { white-space: pre-wrap; }
  dialog img { max-width: 100%; max-height: 40vh; border-radius: 10px; }
  dialog input { padding: 12px; }
  dialog button {
    height: 48px; border: 0; border-radius: 15px; color: #fff; background: rgb(127, 0, 133);
  }
  dialog button.quiet { color: rgb(127, 0, 133); background: none; }
`;

function part<Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  properties: Partial<HTMLElementTagNameMap[Tag]>,
): HTMLElementTagNameMap[Tag] {
  return Object.assign(document.createElement(tag), properties);
}
