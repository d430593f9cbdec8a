#pragma once

#include "engine/tasks/Task.h"

namespace Tarmora
{

class ConnectionListener
{
public:
    // Whether the internet answers.
    static Engine::Task<bool> CheckConnection();
};

} // namespace Tarmora
