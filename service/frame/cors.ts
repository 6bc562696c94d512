/** The web app asks from an address of its own. */
export const CORS = {
  'access-control-allow-origin': '*',
  'access-control-expose-headers':
    'retry-after, location, content-disposition, upload-offset, upload-length, tus-resumable, upload-expires',
};

export const PREFLIGHT = {
  ...CORS,
  'access-control-allow-methods': 'GET, HEAD, POST, PUT, PATCH, DELETE',
  'access-control-allow-headers':
    'authorization, content-type, x-qr-key, user-agent, range, tus-resumable, upload-length, upload-offset, upload-metadata, upload-defer-length, x-http-method-override',
  'access-control-max-age': '600',
};
