using Solvane.Quorin.Areas.Shared.Presenters;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>Asks whether to end all friendships, and whether those with favourites too.</summary>
public sealed class BreakupFriendsPopupScene : QuestionPopupSceneBase<bool>
{
    private const int HelpArticle = 1100040;

    [Stored]
    public Toggle CheckButton { get; set; } = null!;

    [Stored]
    public HelpPromptButtonPresenter HelpPromptButtonPresenter { get; set; } = null!;

    protected override void Open() => CheckButton.IsOn = false;

    protected override void InitializeCore()
    {
        base.InitializeCore();
        HelpPromptButtonPresenter.Initialize(HelpArticle, SceneShared);
    }

    protected override IObservable<Unit> Confirm() => Answer(CheckButton.IsOn);
}

/// <summary>Asks once more.</summary>
public sealed class BreakupFriendsConfirmationPopupScene : QuestionPopupSceneBase<bool>
{
    protected override IObservable<Unit> Confirm() => Answer(((BreakupFriendsConfirmationPopupSceneArgs)RawArg!).DoesDeleteFavorites);
}
