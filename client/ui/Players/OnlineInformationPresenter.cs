using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Share.Responses.User;

namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>What a player is up to, or when they were last seen.</summary>
public class OnlineInformationPresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<UserResponse?>>
{
    [Stored]
    public ImageElement BaseImage { get; set; } = null!;

    [Stored]
    public TextElement LoginInfo { get; set; } = null!;

    [Stored]
    public UserConditionSpriteSelector FeelingSprites { get; set; } = null!;

    public override void Initialize(IReadOnlyReactiveProperty<UserResponse?> presenterArgument, SceneSharedParameters sceneShared) =>
        presenterArgument.Subscribe(Show).AddTo(LifetimeDisposables);

    private void Show(UserResponse? user)
    {
        if (user is null)
        {
            return;
        }

        BaseImage.Sprite = user.IsBan ? FeelingSprites.Icon_Ban
            : user.IsPublishFeeling && FeelingSprites.Icons.TryGetValue(user.Feeling, out var icon) ? icon
            : FeelingSprites.IconBack_OnlineStatus;
        LoginInfo.Text = user.IsBan || user.IsPublishFeeling ? "" : user.LastLogin;
        LoginInfo.Show(LoginInfo.Text.Length > 0);
    }
}
