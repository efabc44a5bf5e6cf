/*
 * Sets the soft file size limit of the process to zero for the life of the object, then puts the
 * old limits back.
 */
#pragma once
// While it lives, nothing can be written.
#include <csignal>
#include <sys/resource.h>

class DiscoLleno {
public:
  DiscoLleno() {
    // Without this the signal would end the process; ignored, the write fails with an error
    // instead.
    std::signal(SIGXFSZ, SIG_IGN);
    getrlimit(RLIMIT_FSIZE, &antes);
    // The hard limit stays, since an unprivileged process could not raise it again.
    const rlimit nada{0, antes.rlim_max};
    setrlimit(RLIMIT_FSIZE, &nada);
  }
  ~DiscoLleno() { setrlimit(RLIMIT_FSIZE, &antes); }
  DiscoLleno(const DiscoLleno&) = delete;

private:
  rlimit antes{};
};
