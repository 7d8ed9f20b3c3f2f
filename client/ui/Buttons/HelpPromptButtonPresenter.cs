using Solvane.Quorin.Areas.Menu.Scenes;

namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>Opens an article of help; there is no button without an article.</summary>
public class HelpPromptButtonPresenter : SolvanePresenterBase<int>
{
    /// <summary>Articles for which the screen waits until the player has read them.</summary>
    private static readonly int[] awaited = [300040, 400150, 400170, 400200, 1000020, 1100010, 1100040];

    private int articleId;

    [Stored]
    public PanelBase Panel { get; set; } = null!;

    [Stored]
    public Button Button { get; set; } = null!;

    private SerialDisposable Click => field ??= new SerialDisposable().AddTo(LifetimeDisposables);

    /// <summary>May be called again with another article.</summary>
    public override void Initialize(int presenterArgument, SceneSharedParameters sceneShared)
    {
        articleId = presenterArgument;
        Panel.ShowInPlace(articleId != 0);
        Click.Disposable = Button.SubscribeClick(sceneShared.CanUserInput, Open);
    }

    private IObservable<Unit> Open()
    {
        var args = new HelpPopupSceneArgs(articleId, isContactUs: false) { IsArticleOnlyByHelp = true };
        return awaited.Contains(articleId)
            ? NavigationService.Current.ShowPopupAsync(args)
            : NavigationService.Current.NavigateAsync(args, keepCurrentScene: true);
    }
}
