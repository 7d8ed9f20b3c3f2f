using Solvane.Quorin.Areas.Tutorial.Presenters;
using Solvane.Quorin.Areas.Tutorial.Scripts;

namespace Solvane.Quorin.Areas.Tutorial.Scenes;

/// <summary>A message of a lesson on a screen of its own. A tap closes it.</summary>
public sealed class TutorialMessageBoxScene : SolvaneSceneBase
{
    private readonly TutorialMessage message = new("", "", VerticalAlignment.Center);

    [Stored]
    public TutorialMessageBoxPresenter TutorialMessagePopupPresenter { get; set; } = null!;

    /// <summary>Fills the screen.</summary>
    [Stored]
    public Button TapTarget { get; set; } = null!;

    public override IObservable<Unit> Enter(NavigationOptions options)
    {
        var entered = base.Enter(options);
        if (RawArg is not TutorialMessageBoxSceneArgs args)
        {
            return entered;
        }

        (message.Title.Value, message.Body.Value, message.Position.Value) = (args.Title, args.Body, args.Position);
        return entered.SelectMany(_ => TutorialMessagePopupPresenter.ShowAsync(isArrowDisp: true));
    }

    public override IObservable<Unit> Leave(NavigationOptions options) => TutorialMessagePopupPresenter.HideAsync().SelectMany(_ => base.Leave(options));

    protected override void InitializeCore()
    {
        TutorialMessagePopupPresenter.Initialize(message);
        BindClick(TapTarget, static () => NavigationService.Current.NavigateBackAsync(Unit.Default).ToUnit());
    }
}
