import { act, render, screen } from '@testing-library/react-native';
