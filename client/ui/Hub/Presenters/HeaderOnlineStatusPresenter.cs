using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.User.Scripts;
using Solvane.Quorin.Core.Presenter;
using Solvane.Quorin.Core.Scene;
using Solvane.Quorin.Features.Term;
using Solvane.Share.Enums;
using Talmet.Quorin.Components.UI;
using Talmet.Quorin.Components.UI.Controls;

namespace Solvane.Quorin.Areas.Camp.Presenters.Common;

using Term = Share.Enums.Term;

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
        BaloonImage.Visibility.Value = balloon is null ? Visibility.Hidden : Visibility.Visible;
        BoostCountPanel.Visibility.Value = balloon is null ? Visibility.Visible : Visibility.Hidden;
    }
}
