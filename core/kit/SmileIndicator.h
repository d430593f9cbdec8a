#pragma once

#include "core/kit/BaseProgressIndicator.h"

namespace Tarmora
{

// A face that wakes up and wiggles.
class SmileIndicator final : public BaseProgressIndicator
{
public:
    void CompleteAnimation() override;
    void OnReleased() override;

private:
    bool _isComplete = false;
};

} // namespace Tarmora
