type Filled<Body> = { [Key in keyof Body as null extends Body[Key] ? never : Key]: Body[Key] } & {
  [Key in keyof Body as null extends Body[Key] ? Key : never]?: NonNullable<Body[Key]>;
};

/** What is made anew leaves out what is empty. An edit clears it with null. */
export const withoutNulls = <Body extends object>(body: Body) =>
  Object.fromEntries(Object.entries(body).filter(([, value]) => value !== null)) as Filled<Body>;
