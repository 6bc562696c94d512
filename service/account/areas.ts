import './devices';
import './leaving';
