// What the sanitizers ask a program for when it starts. Other builds don't call these.

extern "C" const char* __ubsan_default_options() { return "print_stacktrace=1"; }

extern "C" const char* __lsan_default_options() { return "print_suppressions=0"; }

// Graphics drivers leave memory behind when they are unloaded. Our own code is never unloaded, so no leak of it hides.
extern "C" const char* __lsan_default_suppressions() { return "leak:<unknown module>"; }
