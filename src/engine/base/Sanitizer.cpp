// What the system's own libraries never give back is no leak of ours.
#if defined(__SANITIZE_ADDRESS__)
extern "C" const char* __lsan_default_suppressions();
extern "C" const char* __lsan_default_suppressions() {
    return "leak:libfontconfig\nleak:libpango\nleak:librsvg\nleak:libglib\nleak:libGL\nleak:libEGL\nleak:_dri.so\n"
           "leak:libgallium\nleak:libLLVM\nleak:libSDL2\nleak:libdbus\n";
}

// Graphics drivers stay loaded, so that the report at exit still knows them by name.
extern "C" int dlclose(void*) { return 0; }
#endif
