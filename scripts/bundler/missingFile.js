// Throws as soon as it is loaded, whoever asks for it.
throw new Error('A file that this page needs is missing.');
