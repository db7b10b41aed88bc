/** Of a manual, for head office: "AT" active, "RS" draft, "FZ" finished. Only the wizard knows of "PP". */
export type ManualStatusCode = 'AT' | 'RS' | 'FZ' | 'PP';

/**
 * Of one store in a manual: "NI" not opened, "VS" seen, "EM" some tasks answered, "PE" all answered but not sent,
 * "AA" sent, "PA" evaluation under way, "AP" approved, "RP" returned for rework. "AT" counts as an open execution.
 */
export type ManualStoreStatusCode = 'NI' | 'VS' | 'EM' | 'PE' | 'AA' | 'PA' | 'AP' | 'RP' | 'AT';

/** Of a space in one store: "AT" to do, "AA" awaiting approval, "AP" approved, "RP" to be done again. */
export type SpaceStatusCode = 'AT' | 'AA' | 'AP' | 'RP';

/**
 * Of an answer: "AA" a photo and "NA" a not-applicable answer that await evaluation, "AP" and "AN" approved,
 * "RP" rejected.
 */
export type EvidenceStatusCode = 'AA' | 'NA' | 'AP' | 'AN' | 'RP';

/** What a list of spaces is asked for with, unless the user narrows it. */
export const ALL_SPACE_STATUSES: readonly SpaceStatusCode[] = ['AT', 'AA', 'AP', 'RP'];
