// What the sanitizers ask a program for when it starts. Other builds don't call these.

extern "C" const char* __ubsan_default_options() { return "print_stacktrace=1"; }

extern "C" const char* __lsan_default_options() { return "print_suppressions=0"; }

// Graphics drivers keep memory beyond their last context, and may be unloaded by then.
extern "C" const char* __lsan_default_suppressions() { return "leak:_dri.so\nleak:<unknown module>"; }
