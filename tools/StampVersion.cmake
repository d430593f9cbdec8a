# Writes what the program is built from. The file keeps its age when nothing has changed.
function(ask_git variable otherwise)
    execute_process(COMMAND git ${ARGN} OUTPUT_VARIABLE answer ERROR_QUIET OUTPUT_STRIP_TRAILING_WHITESPACE
        RESULT_VARIABLE failed)
    if(failed)
        set(answer "${otherwise}")
    endif()
    set(${variable} "${answer}" PARENT_SCOPE)
endfunction()

ask_git(BUILD_NUMBER 0 rev-list --count HEAD)
ask_git(COMMIT "" rev-parse HEAD)
ask_git(BRANCH "" rev-parse --abbrev-ref HEAD)
ask_git(BUILD_DATE 0 log -1 --format=%ct)
configure_file(base/BuildInfo/Version.cpp.in ${OUTPUT} @ONLY)
