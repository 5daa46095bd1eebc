#pragma once

#include <deque>
#include <filesystem>
#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/core/application_part.h"
#include "engine/core/deadline.h"

namespace Engine {

class MemberList;

// Something read from a file under assets/. Who needs it shares it; it goes with the last holder.
class Resource {
 public:
  virtual ~Resource() = default;
};

class TextAsset final : public Resource {
 public:
  explicit TextAsset(std::string content) : text(std::move(content)) {}

  const std::string text;
};

// A data record with a file of its own ("<path>.asset"), which names the record's type. Types are made known
// with RecordTypes<DataAsset>::Add.
class DataAsset : public Resource {
 public:
  virtual void Members(MemberList& members) = 0;
};

// A load that goes on over frames.
class ResourceRequest {
 public:
  explicit ResourceRequest(std::string resourcePath) : path(std::move(resourcePath)) {}

  bool IsDone() const { return progress == 1; }
  float Progress() const { return progress; }
  // Once done: the resource, or none where nothing lies at the path. Fails when the file is broken.
  std::shared_ptr<Resource> Result() const;

 private:
  friend class Resources;

  std::string path;
  float progress = 0;
  std::shared_ptr<Resource> resource;
  std::exception_ptr failure;
};

// What the game reads at run time, by path without the file's ending. The ending says what kind of resource
// a file holds.
class Resources : public ApplicationPart<Resources> {
 public:
  explicit Resources(std::filesystem::path assetsFolder);

  using Reader = std::function<std::shared_ptr<Resource>(const std::string& content)>;
  void AddKind(std::string ending, Reader reader);

  bool Exists(const std::string& path) const;

  // None where nothing lies at the path. Fails when the file is broken or, for a T, holds another type.
  std::shared_ptr<Resource> Load(const std::string& path);
  template <class T>
  std::shared_ptr<T> Load(const std::string& path);
  // For what must be there.
  template <class T>
  std::shared_ptr<T> Require(const std::string& path);

  std::shared_ptr<ResourceRequest> LoadAsync(const std::string& path);

  // The innermost, since one can need others; empty between reads.
  std::string PathBeingRead() const { return beingRead.empty() ? std::string() : beingRead.back(); }

  // The frame's side: answers the open requests in their order, at least one, until the deadline.
  void Step(const Deadline& deadline);

 private:
  struct File {
    std::filesystem::path path;
    const Reader* reader;
  };
  std::optional<File> FindFile(const std::string& path) const;
  std::shared_ptr<Resource> Read(const std::string& path, const File& file);
  [[noreturn]] static void FailWrongType(const std::string& path, const std::type_info& found,
                                         const std::type_info& wanted);
  [[noreturn]] static void FailMissing(const std::string& path);

  std::filesystem::path folder;
  std::vector<std::pair<std::string, Reader>> kinds;
  std::unordered_map<std::string, std::weak_ptr<Resource>> loaded;
  std::vector<std::string> beingRead;  // one that leads back to itself would never come to an end
  std::deque<std::shared_ptr<ResourceRequest>> requests;
};

template <class T>
std::shared_ptr<T> Resources::Load(const std::string& path) {
  const std::shared_ptr<Resource> resource = Load(path);
  std::shared_ptr<T> wanted = std::dynamic_pointer_cast<T>(resource);
  if (resource != nullptr && wanted == nullptr) {
    const Resource& other = *resource;
    FailWrongType(path, typeid(other), typeid(T));
  }
  return wanted;
}

template <class T>
std::shared_ptr<T> Resources::Require(const std::string& path) {
  std::shared_ptr<T> wanted = Load<T>(path);
  if (wanted == nullptr) FailMissing(path);
  return wanted;
}

}  // namespace Engine
