// What the system's own libraries never give back is no leak of ours.
#if defined(__SANITIZE_ADDRESS__)
extern "C" const char* __lsan_default_suppressions();
extern "C" const char* __lsan_default_suppressions() {
    return "leak:libfontconfig\nleak:libpango\nleak:librsvg\nleak:libglib\nleak:libGL\nleak:libEGL\nleak:_dri.so\n"
           "leak:libgallium\nleak:libLLVM\nleak:libSDL2\nleak:libdbus\n";
}
#endif
