using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Areas.User.Scripts;

namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>A player's name beside the icon of their role.</summary>
public class UserNamePresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<NameAndRole>>
{
    [Stored]
    public RoleIconMiniSpriteSelector RoleIconMiniAtlas { get; set; } = null!;

    [Stored]
    public ImageElement Icon { get; set; } = null!;

    [Stored]
    public new TextElement Name { get; set; } = null!;

    /// <summary>Nobody leaves the line as it is.</summary>
    public override void Initialize(IReadOnlyReactiveProperty<NameAndRole> presenterArgument, SceneSharedParameters sceneShared) =>
        presenterArgument.Where(static user => user.Name is not null).Subscribe(user =>
        {
            Name.Text = user.Name;
            Icon.Sprite = RoleIconMiniAtlas.GetSprite(user.Role);
        }).AddTo(LifetimeDisposables);
}
