#pragma once

#include <functional>
#include <string>

#include "entity_world/entities/component.h"

// Something that can be asked to say what it does.
class Debugable {
 public:
  virtual ~Debugable() = default;

  virtual bool IsEnable() const = 0;
  virtual void Enable() = 0;
  virtual void Disable() = 0;

  // Written only while enabled; a message that is costly to make is made only then.
  virtual void Log(const std::function<std::string()>& messageProvider) const = 0;
  virtual void Log(const std::string& message) const = 0;
};

// One character's switch.
class DebugComponent final : public IComponent, public Debugable {
 public:
  explicit DebugComponent(bool enabled) : isDebug(enabled) {}

  bool IsEnable() const override { return isDebug; }
  void Enable() override { isDebug = true; }
  void Disable() override { isDebug = false; }
  void Log(const std::function<std::string()>& messageProvider) const override;
  void Log(const std::string& message) const override;

 private:
  bool isDebug;
};
