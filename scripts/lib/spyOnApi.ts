import { api } from '@/core/api/api';

type Method = 'GET' | 'PATCH' | 'POST' | 'PUT';

/** The client's own types know every endpoint: too many for the types of a spy to follow. */
const plain: Record<Method, (...given: never[]) => Promise<unknown>> = api;

export const spyOnApi = (method: Method) => jest.spyOn(plain, method);
