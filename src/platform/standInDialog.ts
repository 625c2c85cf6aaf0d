import { locale } from './device';

interface Question {
  title: string;
  text?: string;
  picture?: string;
  /** A line to type into. */
  field?: { label: string; value: string; type?: string };
  /** The buttons; closing the dialog otherwise answers null. */
  answers: string[];
}

/** Asks in a browser what the phone or an outside service would ask in a window of its own. */
export function ask(question: Question): Promise<{ answer: string | null; typed: string }> {
  const dialog = document.createElement('dialog');
  dialog.setAttribute('aria-label', question.title);
  dialog.style.cssText = `width: min(300px, 85vw); padding: 20px; border: 0; border-radius: 20px;
    font: 15px/20px 'SignikaNegative-Regular', system-ui; color: #222; background: #fff`;
  dialog.append(part('h2', question.title, 'margin: 0 0 8px; font-size: 19px; line-height: 24px'));
  if (question.text)
    dialog.append(part('p', question.text, 'margin: 0 0 12px; white-space: pre-wrap'));
  if (question.picture) {
    const picture = part('img', '', 'max-width: 100%; max-height: 40vh; border-radius: 10px');
    dialog.append(Object.assign(picture, { src: question.picture, alt: '' }));
  }
  const line = part(
    'input',
    '',
    'width: 100%; box-sizing: border-box; padding: 12px; font: inherit',
  );
  if (question.field) {
    line.setAttribute('aria-label', question.field.label);
    dialog.append(
      Object.assign(line, { type: question.field.type ?? 'text', value: question.field.value }),
    );
  }

  return new Promise((resolve) => {
    for (const answer of question.answers) {
      const button = part(
        'button',
        answer,
        `display: block; width: 100%; height: 48px; margin-top: 12px; border: 0; border-radius: 15px;
        font: inherit; font-weight: bold; color: #fff; background: rgb(127, 0, 133); cursor: pointer`,
      );
      button.onclick = () => dialog.close(answer);
      dialog.append(button);
    }
    dialog.onclose = () => {
      dialog.remove();
      resolve({ answer: dialog.returnValue || null, typed: line.value });
    };
    document.body.append(dialog);
    dialog.showModal();
  });
}

/** The text in the browser's own language. */
export function say(french: string, english: string): string {
  return locale().language === 'fr' ? french : english;
}

function part<Tag extends keyof HTMLElementTagNameMap>(tag: Tag, text: string, style: string) {
  const element = document.createElement(tag);
  element.textContent = text;
  element.style.cssText = style;
  return element;
}
