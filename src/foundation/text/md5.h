#pragma once

#include <string>
#include <string_view>

namespace Utils {

// 32 lower-case hexadecimal digits. A fingerprint, no protection: MD5 has long been broken.
std::string MD5(std::string_view text);

}  // namespace Utils
