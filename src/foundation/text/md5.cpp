/*
 * Computes an MD5 digest: the text is padded to whole blocks of 64 bytes, each block is mixed into
 * a state of four words, and the final state is written as hexadecimal digits. Words are read and
 * written with their lowest byte first, whatever the device's own order.
 */
#include "foundation/text/md5.h"

#include <array>
#include <bit>
#include <cmath>

namespace Utils {
namespace {

using State = std::array<std::uint32_t, 4>;
constexpr std::size_t BLOCK = 64;

// A one bit, zeros up to the last eight bytes of a block, and there the text's length in bits.
std::string Padded(std::string_view text) {
  std::string padded(text);
  padded += '\x80';
  // Leaves room for the eight length bytes: 3 bytes of text grow to 56 here and 64 in the end,
  // while 56 bytes no longer fit one block and grow to 120, then 128.
  padded.resize((text.size() + 8) / BLOCK * BLOCK + BLOCK - 8);
  const std::uint64_t bits = text.size() * 8;
  for (int shift = 0; shift < 64; shift += 8) padded += static_cast<char>(bits >> shift);
  return padded;
}

std::uint32_t Word(std::string_view block, int index) {
  std::uint32_t word = 0;
  for (int i = 3; i >= 0; --i) word = word << 8 | static_cast<std::uint8_t>(block[index * 4 + i]);
  return word;
}

std::array<std::uint32_t, BLOCK> Sines() {
  std::array<std::uint32_t, BLOCK> sines;
  for (std::size_t i = 0; i < BLOCK; ++i) {
    // The sine's absolute value is below 1, so the product fits 32 bits once its fraction is cut
    // off.
    sines[i] = static_cast<std::uint32_t>(std::abs(std::sin(static_cast<double>(i + 1))) * 0x1p32);
  }
  return sines;
}

State Mix(const State& state, std::string_view block) {
  constexpr int SHIFTS[4][4] = {{7, 12, 17, 22}, {5, 9, 14, 20}, {4, 11, 16, 23}, {6, 10, 15, 21}};
  static const std::array<std::uint32_t, BLOCK> SINES = Sines();
  auto [a, b, c, d] = state;
  for (int i = 0; i < 64; ++i) {
    const int round = i / 16;
    // One function and one word order for each round of 16 steps; all four are computed and round
    // picks one.
    const std::uint32_t mixed[] = {(b & c) | (~b & d), (b & d) | (c & ~d), b ^ c ^ d, c ^ (b | ~d)};
    const int words[] = {i, 5 * i + 1, 3 * i + 5, 7 * i};
    const std::uint32_t sum = a + mixed[round] + SINES[i] + Word(block, words[round] % 16);
    // The order matters: each word takes its neighbour's old value, and b is changed last, after c
    // has received it.
    a = d;
    d = c;
    c = b;
    b += std::rotl(sum, SHIFTS[round][i % 4]);
  }
  // Unsigned addition wraps around at 32 bits, as the algorithm demands.
  return {state[0] + a, state[1] + b, state[2] + c, state[3] + d};
}

}  // namespace

std::string MD5(std::string_view text) {
  const std::string padded = Padded(text);
  State state{0x67452301, 0xEFCDAB89, 0x98BADCFE, 0x10325476};
  for (std::size_t i = 0; i < padded.size(); i += BLOCK)
    state = Mix(state, std::string_view(padded).substr(i, BLOCK));

  std::string digits;
  for (const std::uint32_t word : state) {
    for (int shift = 0; shift < 32; shift += 8) digits += fmt::format("{:02x}", word >> shift & 0xFF);
  }
  return digits;
}

}  // namespace Utils
