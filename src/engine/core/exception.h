#pragma once

#include <exception>
#include <string>
#include <vector>

namespace Engine {

// The base of all failures: a message for people and a trace of the calls that led to it.
class Exception : public std::exception {
 public:
  explicit Exception(std::string text, std::exception_ptr wrappedCause = nullptr);

  const char* what() const noexcept override { return message.c_str(); }
  const std::string& Message() const { return message; }

  // One line a call, innermost first, then the cause, if this wraps one. Worked out when asked for; throwing
  // only notes the addresses.
  std::string Trace() const;

 private:
  std::string message;
  std::exception_ptr cause;
  std::vector<void*> calls;
};

class NullReferenceException : public Exception {
  using Exception::Exception;
};
class InvalidCastException : public Exception {
  using Exception::Exception;
};
class ArgumentException : public Exception {
  using Exception::Exception;
};
class NotSupportedException : public Exception {
  using Exception::Exception;
};
// An operation of an interface that who implements it doesn't offer.
class NotImplementedException : public Exception {
  using Exception::Exception;
};

class KeyNotFoundException : public Exception {
  using Exception::Exception;
};
class FormatException : public Exception {
  using Exception::Exception;
};
class OverflowException : public Exception {
  using Exception::Exception;
};

// Any caught exception, ours or foreign, as its three texts.
struct Failure {
  std::string type;
  std::string message;
  std::string trace;  // empty for foreign exceptions, which don't carry one
};

Failure Describe(const std::exception& exception);
Failure Describe(const std::exception_ptr& exception);

}  // namespace Engine
