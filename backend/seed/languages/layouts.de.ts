/** German texts for a stored layout. Each key names a place in it: the id of a block, and the option that holds the text. */
const texts = (translations: Record<string, string>, option = 'labelText') =>
  Object.fromEntries(Object.entries(translations).map(([id, text]) => [`json-lookup://[id=${id}].options.${option}`, text]));

/**
 * Used for the `missing` rule of the three registration inputs, which share one English text as
 * well.
 */
const fillIn = 'Bitte füllen Sie dieses Feld aus.';

/**
 * The dashboard and the medical card contain the same two labels, so both spread these pairs. They
 * stay plain ids and texts here, because each user passes them through `texts` along with its own.
 */
const noDoses = {
  'doses-missing': 'Ihre heutigen Einnahmen sind noch nicht da.',
  'no-doses': 'Heute ist nichts einzunehmen.',
};

const dashboard = texts({
  'doses-title': 'Einnahmen heute',
  ...noDoses,
  'medications-label': 'Medikamente',
  'appointments-label': 'Termine',
  'tasks-label': 'Aufgaben',
  'notes-label': 'Notizen',
  'clinics-label': 'Praxen',
  'family-label': 'Familie',
  'help-label': 'Hilfe',
  'account-label': 'Konto',
});

/**
 * The outer keys name layouts; two of them are also the `featureId` of `dashboardPage` and
 * `medicalCardPage`. One block may appear in several `texts` calls: 'email' has a label and two
 * error texts, and the option in the key keeps them from overwriting one another. For 'topics',
 * the text replaces a whole expression, so its labels are translated while the values 'health' and
 * 'company' stay, because the news lists compare the chosen topic with them. The key for 'contact'
 * is written out by hand and points at the first mapping by its position, so reordering the
 * mappings would misplace that text.
 */
export const germanLayouts = {
  'dashboard-layout': dashboard,
  'works-dashboard-layout': { ...dashboard, ...texts({ canteen: 'Neu in der Kantine: eine Salatbar, jeden Tag ab zwölf.' }) },
  'bulletin-board-layout': {
    ...texts({ 'board-title': '<h2>Schwarzes Brett</h2><p>Neues aus dem Unternehmen und rund um Ihre Gesundheit.</p>' }, 'text'),
    ...texts(
      { topics: "[{'label': 'Gesundheit', 'value': 'health'}, {'label': 'Unternehmen', 'value': 'company'}]" },
      'bindings.$categories.read',
    ),
    ...texts({ topics: 'Alle' }, 'defaultFilterLabel'),
    ...texts({
      'walk-title': 'Gehen Sie mit',
      'walk-text': 'Mittwochs um zwölf spazieren wir durch die Mittagspause. Treffpunkt ist der Haupteingang.',
      'sleep-title': 'Besser schlafen',
      'sleep-text': 'Legen Sie Ihr Telefon eine Stunde vor dem Schlafengehen weg. Ihr Schlaf wird es Ihnen danken.',
      'flu-title': 'Kostenlose Grippeimpfung im Oktober',
      'flu-text': 'In den ersten beiden Oktoberwochen kommt eine Pflegekraft in jedes Büro. Sie brauchen keinen Termin.',
      'checkup-title': 'Zeit für eine Vorsorge?',
      'checkup-text': 'Ab 35 übernimmt Ihre Versicherung alle zwei Jahre eine allgemeine Vorsorgeuntersuchung.',
      'bikes-title': 'Firmenräder',
      'bikes-text': 'Sie können jetzt über Ihren Arbeitgeber ein Fahrrad leasen und es vom Monatsgehalt bezahlen.',
    }),
    ...texts({ 'flu-badge': 'Gesundheit', 'checkup-badge': 'Vorsorge', 'bikes-badge': 'Unternehmen' }, 'badgeText'),
    ...texts({ suggest: 'Thema vorschlagen' }, 'buttonText'),
    'json-lookup://[id=contact].options.mappings.0.value': 'Fragen zu diesen Nachrichten? Ihre Personalabteilung hilft gern.',
  },
  'single-medical-card-layout': {
    ...texts({ 'medical-card': 'Gesundheitskarte' }, 'heading'),
    ...texts({ 'medical-card': 'Zeigen Sie sie am Empfang Ihrer Praxis.' }, 'subHeading'),
    ...texts({
      'card-dob-name': 'Geboren',
      'card-email-name': 'E-Mail',
      'card-company-name': 'Firma',
      'card-complete': 'So vollständig ist Ihr Profil',
      'card-doses-title': 'Heute eingenommen',
      ...noDoses,
    }),
    ...texts({ 'card-back': 'Zurück' }, 'buttonText'),
  },
  'welcome-layout': {
    ...texts({
      'welcome-title': 'Willkommen bei Tallivo Care',
      'welcome-text': 'Alles für Ihre Gesundheit, an einem Ort.',
      'welcome-note': 'Ein Angebot Ihres Arbeitgebers.',
    }),
    ...texts({ 'welcome-start': 'Los geht’s' }, 'buttonText'),
  },
  'custom-registration': {
    ...texts({
      'registration-title': 'Sagen Sie uns, wer Sie sind',
      'email-exists': 'Zu dieser E-Mail-Adresse gibt es schon ein Konto.',
      'not-found': 'Wir konnten Sie nicht finden. Bitte prüfen Sie Ihre Angaben.',
      accept: 'Ich akzeptiere die',
      'terms-label': 'Nutzungsbedingungen',
      'and-the': 'und die',
      'privacy-label': 'Datenschutzerklärung',
    }),
    ...texts({ email: 'E-Mail-Adresse', employeeId: 'Personalnummer', dob: 'Geburtsdatum' }, 'label'),
    ...texts(
      { tosCheckbox: 'Ich akzeptiere die Nutzungsbedingungen und die Datenschutzerklärung', confirmDetails: 'Weiter' },
      'buttonText',
    ),
    ...texts({ email: fillIn, employeeId: fillIn, dob: fillIn }, 'validationErrorTextMap.missing'),
    ...texts({ email: 'Bitte geben Sie eine vollständige E-Mail-Adresse ein.' }, 'validationErrorTextMap.noAddress'),
  },
};
