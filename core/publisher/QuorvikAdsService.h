#pragma once

// Lets the game's advertisements come from the publisher.
class QuorvikAdsService
{
public:
    // After the first scene has loaded.
    static void Init();
};
