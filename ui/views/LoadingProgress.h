#pragma once

#include <algorithm>
#include <vector>

namespace Ambrell::UI
{

class LoadingProgressView;

// How far something has come, in percent.
class LoadingProgress
{
public:
    LoadingProgress() = default;
    // Adds itself to the view.
    explicit LoadingProgress(LoadingProgressView& view);

    float Step = 0; // what one report adds

    float Value() const { return _value; }
    void SetValue(float value) { _value = std::clamp(value, 0.0f, 100.0f); }
    void Report() { SetValue(_value + Step); }

private:
    float _value = 0;
};

// The mean of several.
class LoadingProgressView
{
public:
    // It has to live as long as the view is asked.
    void Add(const LoadingProgress& progress)
    {
        if (std::ranges::find(_progresses, &progress) == _progresses.end())
            _progresses.push_back(&progress);
    }

    float Value() const
    {
        float sum = 0;
        for (const LoadingProgress* progress : _progresses)
            sum += progress->Value();
        return _progresses.empty() ? 0 : sum / static_cast<float>(_progresses.size());
    }

private:
    std::vector<const LoadingProgress*> _progresses;
};

inline LoadingProgress::LoadingProgress(LoadingProgressView& view) { view.Add(*this); }

} // namespace Ambrell::UI
