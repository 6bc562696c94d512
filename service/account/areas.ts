import './devices';
import './goneAddresses';
import './leaving';
import './purge';
