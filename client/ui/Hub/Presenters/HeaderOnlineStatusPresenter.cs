using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Areas.User.Scripts;

namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

/// <summary>Shows how the player feels, or how often they can still boost a quest if they don't tell.</summary>
public sealed class HeaderOnlineStatusPresenter : SolvanePresenterBase<UserModel>
{
    [Stored]
    public ImageElement BaloonImage { get; set; } = null!;

    [Stored]
    public UserConditionSpriteSelector FeelingSprites { get; set; } = null!;

    [Stored]
    public UIElement BoostCountPanel { get; set; } = null!;

    [Stored]
    public TextElement BoostCountText { get; set; } = null!;

    public override void Initialize(UserModel user, SceneSharedParameters sceneShared)
    {
        var boosts = user.ApBoostCount.UpdateBoostCountEvent.StartWith(user.ApBoostCount.ApBoostCount);
        boosts.SubscribeToText(BoostCountText, static count => Term.Quest.RemainBoostCount.GetTermFormat(count)).AddTo(LifetimeDisposables);
        user.UserInfo.Feeling.Subscribe(Show).AddTo(LifetimeDisposables);
    }

    private void Show(FeelingType feeling)
    {
        var balloon = FeelingSprites.Baloons.GetValueOrDefault(feeling);
        BaloonImage.Sprite = balloon;
        BaloonImage.ShowInPlace(balloon is not null);
        BoostCountPanel.ShowInPlace(balloon is null);
    }
}
