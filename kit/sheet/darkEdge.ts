/** On a dark page a shadow alone parts nothing: a hair of light does. */
export const darkEdge = '0 0 0 1px rgba(255,255,255,0.08)';
