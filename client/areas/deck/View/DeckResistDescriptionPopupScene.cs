using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Deck.Scenes;

public sealed class DeckResistDescriptionPopupSceneArgs() : PopupSceneArgsBase(SceneNames.DeckResistDescriptionPopup);

/// <summary>Names the elements and ailments that a deck can resist.</summary>
public sealed class DeckResistDescriptionPopupScene : SolvanePopupSceneBase
{
    private const int ElementArticleId = 400135;
    private const int AilmentArticleId = 400140;

    [Stored]
    private HelpPromptButtonPresenter helpPromptButtonPresenterAttribute = null!;

    [Stored]
    private HelpPromptButtonPresenter helpPromptButtonPresenterStatus = null!;

    [Stored]
    public Button OkButton { get; set; } = null!;

    protected override void InitializeCore()
    {
        RegisterAsDefaultCancelButton(OkButton);
        helpPromptButtonPresenterAttribute.Initialize(ElementArticleId, SceneShared);
        helpPromptButtonPresenterStatus.Initialize(AilmentArticleId, SceneShared);
    }
}
