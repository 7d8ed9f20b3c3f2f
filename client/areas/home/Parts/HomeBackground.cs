using Solvane.Quorin.Features.Render;

namespace Solvane.Quorin.Features.Home;

/// <summary>The picture that the server wants behind the home screen.</summary>
public class HomeBackground
{
    /// <summary>None if the server leaves it to the game.</summary>
    public Sprite? BackgroundImage { get; private set; }

    /// <summary>Whether there is such a picture. Told again with each new one.</summary>
    public ReactiveProperty<bool> IsChange { get; } = new(false);

    public IObservable<Unit> ResetAsync(NavigationOptions options) => new SolvaneClient(false).Home.GetHomeBackgroundAssetAsync()
        .SelectMany(static asset => asset?.LoadSpriteAsync() ?? Observable.Return<Sprite?>(null))
        .Do(sprite =>
        {
            BackgroundImage = sprite;
            IsChange.SetValueAndForceNotify(sprite is not null);
        })
        .ToUnit();
}

/// <summary>Puts the server's picture behind the home screen, or the game's own.</summary>
public class HomeBackgroundPresenter : SolvanePresenterBase<HomeBackground>
{
    [Stored]
    public BackgroundSetter BackgroundSetter { get; set; } = null!;

    [Stored]
    public Texture DefaultTexture { get; set; } = null!;

    public override void Initialize(HomeBackground presenterArgument, SceneSharedParameters sceneShared) => presenterArgument.IsChange
        .Subscribe(isChange => BackgroundSetter.Texture = isChange ? presenterArgument.BackgroundImage!.Texture : DefaultTexture)
        .AddTo(LifetimeDisposables);
}
