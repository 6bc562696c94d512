/** How a tick box looks. Callers that want another tick colour pass it as `primary`. */
export const checkboxFace = (checked: boolean, { primary }: { primary: string }, isDark: boolean) =>
  checked
    ? { backgroundColor: primary, borderWidth: 0 }
    : {
        backgroundColor: 'transparent',
        borderWidth: 2,
        borderColor: isDark ? 'rgba(255,255,255,0.24)' : '#CDD2DC',
      };
