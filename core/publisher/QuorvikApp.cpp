/*
 * Reads the application key from the settings asset and starts Quorvik with it.
 */
#include "core/publisher/QuorvikApp.h"

#include "core/publisher/Quorvik.h"
#include "engine/objects/Values.h"

void QuorvikApp::init() { Quorvik::Start({Instance().ApplicationKey}); }

void QuorvikApp::Describe(Engine::Fields<QuorvikApp>& fields) { fields.Add<&QuorvikApp::ApplicationKey>(); }
