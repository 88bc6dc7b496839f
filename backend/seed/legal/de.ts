/*
 * Holds the German terms of use and privacy policy as plain data. Each document has an
 * introduction, a heading for its contents and a list of chapters, and each chapter has a title
 * and its paragraphs. The chapters carry no numbers of their own; their place in the list is what
 * the references in the texts count by. The imported type checks the structure at compile time and
 * leaves nothing behind at run time.
 */
import type { LegalTexts } from './legal-text';

/**
 * Marks such as {3.1} refer to a chapter and a paragraph of the same document, both counted from
 * 1. In the terms, {3.1} is the first paragraph of 'Ihre Eingaben', {7.1} that of 'Ende der
 * Nutzung' and {2.1} that of 'Ihr Konto'; in the privacy policy, {2.2} is the second paragraph of
 * 'Was wir speichern'. Inserting, removing or moving a chapter or paragraph shifts these numbers,
 * and the type can't notice, since they are part of the strings. Check the marks after such a
 * change, and keep the braces when rewording a sentence.
 */
export const de: LegalTexts = {
  'terms-of-use': {
    intro:
      'Diese Bedingungen gelten zwischen Ihnen und Ostrel Health. Wir betreiben Tallivo Care für die Beschäftigten unserer Kundenunternehmen. Bitte lesen Sie sie, bevor Sie die App nutzen.',
    contents: 'Inhalt',
    chapters: [
      {
        title: 'Was Tallivo Care ist',
        paragraphs: [
          'Tallivo Care hilft Ihnen, den Überblick über Medikamente, Termine, Aufgaben und Notizen zu behalten – über Ihre eigenen und die der Menschen, um die Sie sich kümmern.',
          'Die App gibt keinen medizinischen Rat. Sie ersetzt keinen Arztbesuch und ist nicht für Notfälle gedacht. Wenn Sie sofort Hilfe brauchen, rufen Sie den Notruf.',
        ],
      },
      {
        title: 'Ihr Konto',
        paragraphs: [
          'Sie können die App nutzen, solange Sie für ein Unternehmen arbeiten, das sie anbietet. Sie brauchen dazu den Code Ihres Unternehmens und eine eigene E-Mail-Adresse.',
          'Behalten Sie Ihr Passwort für sich. Sagen Sie uns sofort Bescheid, wenn Sie glauben, dass jemand anderes es kennt. Zum Schutz können wir ein Konto sperren.',
          'Wenn Sie den Arbeitgeber wechseln, nehmen Sie Ihr Konto einfach mit: Geben Sie den Code des neuen Unternehmens ein, sofern auch dieses die App anbietet.',
        ],
      },
      {
        title: 'Ihre Eingaben',
        paragraphs: [
          'Alles, was Sie eingeben, gehört Ihnen. Achten Sie darauf, dass es stimmt: Erinnerungen sind nur so gut wie die Pläne dahinter.',
          'Angaben über Familienmitglieder dürfen Sie nur machen, wenn diese einverstanden sind oder Sie für sie entscheiden dürfen.',
          'Bitte laden Sie keine Bilder hoch, die jemand anderem gehören oder andere verletzen könnten.',
        ],
      },
      {
        title: 'Erinnerungen und weitere Dienste',
        paragraphs: [
          'Wir tun unser Bestes, Sie rechtzeitig zu erinnern. Ihr Telefon, seine Einstellungen oder das Netz können eine Erinnerung verzögern oder verhindern. Verlassen Sie sich nie allein auf die App, wenn Sie ein Medikament auf keinen Fall vergessen dürfen.',
          'Die Liste der Praxen stammt von den Anbietern selbst. Rufen Sie am besten vorher an, denn Öffnungszeiten können sich ändern.',
          'Um einen Termin in den Kalender Ihres Telefons zu übernehmen, brauchen wir Ihre Erlaubnis. Sie können sie jederzeit in den Einstellungen des Telefons zurücknehmen.',
        ],
      },
      {
        title: 'Verfügbarkeit',
        paragraphs: [
          'Für Wartungsarbeiten können wir den Dienst unterbrechen. Längere Unterbrechungen kündigen wir in der App an.',
          'Wir können Funktionen ergänzen, ändern oder entfernen. Wenn wir etwas entfernen, auf das Sie sich verlassen, sagen wir es Ihnen mindestens vier Wochen vorher.',
        ],
      },
      {
        title: 'Haftung',
        paragraphs: [
          'Wir haften unbeschränkt für Schäden an Leben, Körper und Gesundheit und für Schäden, die wir vorsätzlich oder grob fahrlässig verursachen.',
          'In allen anderen Fällen haften wir nur, wenn wir eine Pflicht verletzen, ohne die Ihnen die App nichts nützen würde, und nur für vorhersehbare Schäden. Was Sie selbst prüfen müssen, steht in {3.1}.',
        ],
      },
      {
        title: 'Ende der Nutzung',
        paragraphs: [
          'Sie können jederzeit aufhören, die App zu nutzen. Schreiben Sie unserem Kundendienst, und wir schließen Ihr Konto.',
          'Wir können ein Konto schließen, das gegen diese Bedingungen verstößt. Vorher schreiben wir Ihnen, es sei denn, der Verstoß ist schwer.',
          'Was dann mit Ihren Daten geschieht, steht in unserer Datenschutzerklärung.',
        ],
      },
      {
        title: 'Änderungen dieser Bedingungen',
        paragraphs: [
          'Wenn wir diese Bedingungen ändern, zeigt Ihnen die App die neue Fassung und bittet Sie um Ihre Zustimmung. Bis dahin erreichen Sie weiterhin unseren Kundendienst.',
          'Wenn Sie nicht zustimmen, endet Ihr Konto wie in {7.1} beschrieben. Die Regeln zu Ihrem Konto in {2.1} bleiben gleich, solange Sie beschäftigt sind.',
        ],
      },
    ],
  },
  'privacy-policy': {
    intro:
      'Gesundheitsdaten sind Privatsache. Hier erklären wir, welche Daten Tallivo Care über Sie speichert, warum das so ist und was Sie selbst entscheiden können.',
    contents: 'Inhalt',
    chapters: [
      {
        title: 'Wer verantwortlich ist',
        paragraphs: [
          'Verantwortlich für Ihre Daten in Tallivo Care ist Ostrel Health. Ihr Arbeitgeber ist es nicht und hat keinen Zugriff darauf.',
          'Unser Datenschutzteam erreichen Sie über den Kundendienst in der App.',
        ],
      },
      {
        title: 'Was wir speichern',
        paragraphs: [
          'Von Ihrem Arbeitgeber bekommen wir den Code Ihres Unternehmens. Von Ihnen bekommen wir Ihren Namen, Ihre E-Mail-Adresse und, wenn Sie möchten, Geburtsdatum, Geschlecht und Anschrift.',
          'Wir speichern, was Sie eingeben: Medikamente und eingenommene Dosen, Termine, Aufgaben, Notizen und die Familienmitglieder, die Sie hinzugefügt haben, mit ihren Bildern.',
          'Um Ihr Konto zu schützen, speichern wir außerdem die Kontakte, an die wir Bestätigungscodes schicken, und eine Beschreibung des Geräts, mit dem Sie sich anmelden.',
        ],
      },
      {
        title: 'Warum wir es speichern',
        paragraphs: [
          'Wir nutzen Ihre Daten, um sie Ihnen auf allen Ihren Geräten zu zeigen, Sie zu erinnern und Ihnen zu antworten, wenn Sie uns schreiben.',
          'Wir zählen, wie oft Teile der App genutzt werden, ohne Ihre Eingaben anzusehen. So wissen wir, was wir verbessern sollten.',
          'Wir verkaufen Ihre Daten nie und nutzen sie nie für Werbung.',
        ],
      },
      {
        title: 'Wer sie sonst noch sieht',
        paragraphs: [
          'Ihr Arbeitgeber sieht nichts von dem, was in {2.2} aufgezählt ist. Er erfährt nur, wie viele Beschäftigte die App nutzen.',
          'Unternehmen, die unsere Server betreiben, verarbeiten Daten in unserem Auftrag. Sie dürfen sie für nichts anderes verwenden; dazu verpflichtet sie ein Vertrag.',
          'Ihr Standort dient dazu, die Praxen in Ihrer Nähe zu sortieren. Er bleibt auf Ihrem Telefon.',
        ],
      },
      {
        title: 'Wie lange wir sie speichern',
        paragraphs: [
          'Ihre Eingaben bleiben, bis Sie sie löschen oder Ihr Konto schließen. Danach entfernen wir sie innerhalb von 30 Tagen aus unseren Systemen und innerhalb von 90 Tagen aus unseren Sicherungen.',
          'Nachrichten an unseren Kundendienst bewahren wir zwei Jahre auf, damit wir nachsehen können, was wir vereinbart haben.',
        ],
      },
      {
        title: 'Was Sie entscheiden können',
        paragraphs: [
          'Die meisten Ihrer Daten sehen und ändern Sie direkt in der App. Für alles andere schreiben Sie uns: Wir schicken Ihnen eine Kopie, berichtigen Fehler oder löschen Daten.',
          'Erlaubnisse, zum Beispiel für Kalender, Kamera oder Standort, können Sie jederzeit in den Einstellungen Ihres Telefons zurücknehmen.',
          'Wenn Sie meinen, dass wir mit Ihren Daten falsch umgehen, können Sie sich auch an die Datenschutzbehörde Ihres Landes wenden.',
        ],
      },
      {
        title: 'Wie wir sie schützen',
        paragraphs: [
          'Ihre Daten sind auf dem Weg zu uns und auf unseren Servern verschlüsselt. Die wenigen Menschen, die sich um die Server kümmern, kommen nur an sie heran, wenn sich ein Fehler nicht anders finden lässt, und jeder solche Zugriff wird aufgezeichnet.',
          'Sollten Ihre Daten je in falsche Hände geraten, sagen wir Ihnen sofort, was geschehen ist und was Sie tun können.',
        ],
      },
    ],
  },
};
