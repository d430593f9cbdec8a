#pragma once

#include "engine/animation/AnimatorController.h"
#include "engine/objects/Reading.h"

#include <memory>
#include <string>
#include <vector>

namespace Engine
{

// Fills a controller from its file.
class ControllerReader
{
public:
    explicit ControllerReader(AnimatorController& controller) : _controller(controller) {}

    void Read(const Data& root);

private:
    void ReadModel(const Data& path);
    void ReadParameter(const Data& data);
    void ReadClip(const Data& data);
    void ReadLayer(const Data& data);
    void ReadState(const Data& data, const std::vector<std::string>& joints, AnimatorController::Layer& layer);
    void ReadTransition(const Data& data, AnimatorController::Layer& layer);

    // By its name, or by the path of its file; null if there is none.
    std::shared_ptr<const ModelClip> FindClip(std::string_view name) const;
    AnimatorController::Condition ReadCondition(const Data& data) const;
    // -1 if there is none, after a report.
    int FindParameter(std::string_view name, const Data& where) const;

    AnimatorController& _controller;
    Reading _reading;
    std::vector<std::shared_ptr<const ModelClip>> _clips;
    std::string _clipFolder;
};

} // namespace Engine
