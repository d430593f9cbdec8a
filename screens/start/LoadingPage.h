#pragma once

#include "screens/views/Page.h"

namespace Engine
{

class SpriteRenderer;

} // namespace Engine

namespace Tarmora
{

// The logo in the sky, while everything is prepared that the first screen needs. It then opens that screen behind
// itself, and fades away.
class LoadingPage final : public Ambrell::UI::Page, public Ambrell::UI::ILoadingPage
{
public:
    static void Describe(Engine::Fields<LoadingPage>& fields);

private:
    void OnOpenStart(const std::shared_ptr<Ambrell::UI::ViewParam>& viewParam) override;
    void OnOpenComplete() override { Prepare().Forget(); }
    // It stays where it is, for its last fade.
    void PlayAnimationClose(const Engine::Ref<View>&) override { CompleteAnimationClose(); }
    void OnCloseComplete() override;

    Engine::Task<> Prepare();
    Engine::Task<> LoadingPageComplete();

    Engine::Ref<Engine::SpriteRenderer> _logo, _background;
};

} // namespace Tarmora
