export type SignInRoutes = {
  Login: undefined;
  PasswordLogin: undefined;
};
