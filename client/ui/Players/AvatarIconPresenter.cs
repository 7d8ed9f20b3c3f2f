using Solvane.Quorin.Features.AvatarIcon;

namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>Shows the portrait of whoever its argument names, and a stand-in until it is there.</summary>
public class AvatarIconPresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<AvatarIconParameter?>>
{
    private static readonly Logger Logger = new(nameof(AvatarIconPresenter));

    private Sprite? shown;

    [Stored]
    public ImageElement? AvatarIcon { get; set; }

    /// <summary>Whether a portrait stays until the next one is there: it only changes, and isn't another person's.</summary>
    public bool KeepsLast { get; set; }

    /// <summary>Set another one before the presenter is initialised.</summary>
    public IAvatarIconCache AvatarIconCache { get; set; } = AvatarIconNoCache.Instance;

    public override void Initialize(IReadOnlyReactiveProperty<AvatarIconParameter?> presenterArgument, SceneSharedParameters sceneShared)
    {
        var standIn = AvatarIcon.Alive()?.Sprite;
        Disposable.Create(() => Show(null)).AddTo(LifetimeDisposables);
        presenterArgument
            .Do(_ => Show((KeepsLast ? shown : null) ?? standIn))
            .Select(key => AvatarIconCache.GetOrCreateAsync(key, standIn).OrNothing())
            .Switch()
            .Subscribe(sprite =>
            {
                Logger.Verbose("avatarIcon Created");
                Show(sprite);
            })
            .AddTo(LifetimeDisposables);
    }

    /// <summary>What was shown before goes back.</summary>
    private void Show(Sprite? sprite)
    {
        AvatarIcon.Alive()?.Sprite = sprite;
        if (shown is not null && shown != sprite)
        {
            AvatarIconCache.ReleaseSprite(shown);
        }

        shown = sprite;
    }
}
