/*
 * Finds files by path and known ending, and shares what was read from them as long as somebody
 * holds it. Load answers from `loaded` if it can, else through FindFile and Read. LoadAsync only
 * queues a request; Step later runs the same Load for it and keeps the resource or the failure for
 * Result.
 */
#include "engine/resources/resources.h"

#include "engine/json/json.h"
#include "engine/storage/files.h"

namespace Engine {

// Null also while the request is still open, so IsDone must be asked first.
std::shared_ptr<Resource> ResourceRequest::Result() const {
  if (failure != nullptr) std::rethrow_exception(failure);
  return resource;
}

Resources::Resources(std::filesystem::path assetsFolder) : folder(std::move(assetsFolder)) {
  const auto readText = [](const std::string& content) { return std::make_shared<TextAsset>(content); };
  AddKind(".txt", readText);
  AddKind(".json", readText);
  AddKind(".asset", [](const std::string& content) { return ReadJson<std::shared_ptr<DataAsset>>(content); });
}

void Resources::AddKind(std::string ending, Reader reader) {
  kinds.emplace_back(std::move(ending), std::move(reader));
}

bool Resources::Exists(const std::string& path) const { return FindFile(path).has_value(); }

std::optional<Resources::File> Resources::FindFile(const std::string& path) const {
  // The kind added first wins: with both "a.txt" and "a.json", path "a" is the text file. The
  // result points into `kinds`, so it holds only until the next AddKind.
  for (const auto& [ending, reader] : kinds) {
    std::filesystem::path file = folder / (path + ending);
    std::error_code ignored;
    if (std::filesystem::is_regular_file(file, ignored)) return File{std::move(file), &reader};
  }
  return std::nullopt;
}

std::shared_ptr<Resource> Resources::Load(const std::string& path) {
  // A weak entry whose resource is gone gives null like a new one, and the file is read again.
  if (auto known = loaded[path].lock()) return known;
  const std::optional<File> file = FindFile(path);
  return file ? Read(path, *file) : nullptr;
}

std::shared_ptr<Resource> Resources::Read(const std::string& path, const File& file) {
  // `loaded` is filled only after a read, so it can't stop a circle. If a needs b and b needs a,
  // the list is [a, b] when a comes up again. This throws before the push, so each pop below
  // matches its own push.
  if (std::find(beingRead.begin(), beingRead.end(), path) != beingRead.end())
    throw ArgumentException(fmt::format("Resource '{}' needs itself", path));
  beingRead.push_back(path);
  try {
    const std::shared_ptr<Resource> resource = (*file.reader)(ReadFile(file.path));
    loaded[path] = resource;
    beingRead.pop_back();
    return resource;
  } catch (...) {
    beingRead.pop_back();
    const std::exception_ptr cause = std::current_exception();
    throw Exception(fmt::format("Resource '{}' is broken: {}", path, Describe(cause).message), cause);
  }
}

std::shared_ptr<ResourceRequest> Resources::LoadAsync(const std::string& path) {
  requests.push_back(std::make_shared<ResourceRequest>(path));
  return requests.back();
}

void Resources::Step(const Deadline& deadline) {
  // What is asked for meanwhile waits for the next frame.
  for (std::size_t count = requests.size(); count > 0; --count) {
    const std::shared_ptr<ResourceRequest> request = std::move(requests.front());
    requests.pop_front();
    try {
      request->resource = Load(request->path);
    } catch (...) {
      request->failure = std::current_exception();
    }
    // A failed request is done as well; its failure waits until Result throws it.
    request->progress = 1;
    if (deadline.HasPassed()) return;
  }
}

void Resources::FailWrongType(const std::string& path, const std::type_info& found,
                              const std::type_info& wanted) {
  throw InvalidCastException(
      fmt::format("Resource '{}' is a {}, not a {}", path, DebugName(found), DebugName(wanted)));
}

void Resources::FailMissing(const std::string& path) {
  throw ArgumentException(fmt::format("There is no resource '{}'", path));
}

}  // namespace Engine
