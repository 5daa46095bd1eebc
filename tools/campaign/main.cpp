#include <fmt/format.h>
#include <sys/wait.h>
#include <unistd.h>

#include <iostream>

#include "journey.h"
#include "summary.h"

//   campaign [heroes] [nodes] [plain]
//
// How the game's dungeons play: several heroes go from the first node as far as it is asked, each in a
// process of its own, with as many tries as they need. What they live through comes line by line, hero by
// hero, and at last the sum. Equal requests print the same:
//
//   run <hero> <node> won|lost|stuck <0 or 1: risen again> <seconds> <health lost> <level> <attack>
//   cast <hero> <a monster's skill> <node>
//   failure <hero> <what the game has logged>

namespace {

struct Request {
  int heroes = 4;
  int nodes = 20;
  bool isPlain = false;  // the heroes wear and improve nothing that they find
};

constexpr int TRIES = 12;  // at one node, until a hero gives it up

std::string TextOf(Run::Result result) {
  switch (result) {
    case Run::Result::Won:
      return "won";
    case Run::Result::Lost:
      return "lost";
    case Run::Result::Stuck:
      return "stuck";
  }
  return {};
}

DungeonId Node(int index) { return {4 + index / 10, index % 10 + 1, Difficulty::Normal}; }

// Whoever has lost twice in a row plays the node before once more, to come back stronger.
void Travel(Journey& journey, int nodeCount) {
  for (int node = 0; node < nodeCount; ++node) {
    for (int lost = 0; journey.Play(Node(node)) != Run::Result::Won;) {
      if (++lost == TRIES) return;
      if (lost % 2 == 0 && node > 0) journey.Play(Node(node - 1));
    }
  }
}

void Say(const std::string& line) { std::cout << line + "\n" << std::flush; }

void LiveThrough(int hero, const Request& request) {
  const std::filesystem::path folder =
      std::filesystem::temp_directory_path() / fmt::format("game-campaign-{}", getpid());
  const Journey::Watcher watcher{
      .run =
          [hero](const Run& run) {
            Say(fmt::format("run {} {} {} {:d} {:.0f} {:.2f} {} {:.0f}", hero, run.node.ToString(),
                            TextOf(run.result), run.isRisen, run.seconds, run.healthLost, run.level,
                            run.attack));
          },
      .cast = [hero](
                  const std::string& skill,
                  const DungeonId& node) { Say(fmt::format("cast {} {} {}", hero, skill, node.ToString())); },
      .failure = [hero](const std::string& text) { Say(fmt::format("failure {} {}", hero, text)); }};
  try {
    Journey journey(hero, request.isPlain, folder, watcher);
    Travel(journey, request.nodes);
  } catch (const std::exception& failure) {
    watcher.failure(failure.what());
  }
  std::filesystem::remove_all(folder);
}

// What he says comes out of the pipe.
FILE* SendOut(int hero, const Request& request) {
  int ends[2];
  if (pipe(ends) != 0) throw std::runtime_error("There is no pipe to the hero");
  if (fork() == 0) {
    dup2(ends[1], STDOUT_FILENO);
    LiveThrough(hero, request);
    _exit(0);
  }
  close(ends[1]);
  return fdopen(ends[0], "r");
}

}  // namespace

int main(int count, char** arguments) {
  Request request;
  if (count > 1) request.heroes = std::atoi(arguments[1]);
  if (count > 2) request.nodes = std::atoi(arguments[2]);
  request.isPlain = count > 3 && std::string_view(arguments[3]) == "plain";
  std::vector<FILE*> heroes;
  for (int hero = 1; hero <= request.heroes; ++hero) heroes.push_back(SendOut(hero, request));
  Summary summary;
  char line[4096];
  for (FILE* const lines : heroes) {
    while (std::fgets(line, sizeof line, lines) != nullptr) {
      std::fputs(line, stdout);
      std::fflush(stdout);
      summary.Add(line);
    }
    std::fclose(lines);
  }
  while (wait(nullptr) > 0) continue;
  summary.Print();
}
