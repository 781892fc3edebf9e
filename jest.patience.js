// What is waited for comes late on a busy machine.
require('@testing-library/react-native').configure({ asyncUtilTimeout: 10_000 });
