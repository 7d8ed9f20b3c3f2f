using Solvane.Quorin.Areas.Camp.Scenes;
using Solvane.Quorin.Areas.Camp.Scripts.Common;
using Solvane.Quorin.Areas.Chat.Scripts;

namespace Solvane.Quorin.Areas.Chat.Scenes;

/// <summary>A screen of the chat. It has the whole display to itself and draws its own way back.</summary>
public abstract class ChatSceneBase : CampSceneBase
{
    public override CampTopLevelScene TopLevelScene => CampTopLevelScene.Keep;

    public override bool HasHeader => false;

    public override bool HasTitlebar => false;

    public override bool HasFooter => false;

    public override bool HasUniqueBackButton => true;

    protected static ChatContext Chat => ChatContext.Instance;

    protected static INavigationService Navigation => NavigationService.Current;

    public override IObservable<Unit> PrepareAsync() => LoadAsync(Arrival.Anew).SelectMany(_ => base.PrepareAsync());

    public override IObservable<Unit> AdaptAsync(bool stayVisible, NavigationOptions options) =>
        LoadAsync(stayVisible ? Arrival.Staying : options.HasFlag(NavigationOptions.NavigateBack) ? Arrival.Back : Arrival.Anew)
            .SelectMany(_ => base.AdaptAsync(stayVisible, options));

    public override IObservable<Unit> GlobalBack(GlobalBackType backType) => CanGlobalBackCore() ? Back() : Observable.ReturnUnit();

    /// <summary>Fetches what the screen shows, each time it comes. The first time is before it is initialised.</summary>
    protected abstract IObservable<Unit> LoadAsync(Arrival arrival);

    protected virtual IObservable<Unit> Back() => Navigation.NavigateBackAsync(Unit.Default).ToUnit();

    protected void Bind(Button button, Func<IObservable<Unit>> action) => button.SubscribeClick(CanUserInput, action).AddTo(LifetimeDisposables);

    protected enum Arrival
    {
        Anew,
        Back,

        /// <summary>A popup opens or closes over the screen.</summary>
        Staying,
    }
}

/// <summary>A screen of the chat under a title bar with a back button.</summary>
public abstract class ChatPageSceneBase : ChatSceneBase
{
    [Stored]
    public Button BackButton { get; set; } = null!;

    protected override Action[] InitializeSteps => [() => Bind(BackButton, Back), InitializeCore];
}
