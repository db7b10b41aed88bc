/** A drawing that is imported as text. */
declare module '*.svg' {
  const markup: string;
  export default markup;
}
