import './devices';
import './leaving';
import './purge';
