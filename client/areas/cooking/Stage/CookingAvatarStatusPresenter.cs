using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Areas.Cooking.Presenters;

/// <summary>A name below a figure at the pot. It also marks where the figure stands.</summary>
public sealed class CookingAvatarStatusPresenter : SolvanePresenterBase<CookingMemberAvatarInfo>
{
    [Stored]
    public RoleIconMiniSpriteSelector RoleIconMiniAtlas { get; set; } = null!;

    [Stored]
    public ImageElement RoleIcon { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public UIElement AvatarSetterPanel { get; set; } = null!;

    /// <summary>Only the player's own name has one, in the colour of the role.</summary>
    [Stored]
    public ImageElement? Background { get; set; }

    [Stored]
    public Sprite[] BackgroundSprits { get; set; } = [];

    public CookingMemberAvatarInfo? Model { get; private set; }

    public UIElement UIElement => field ??= GetComponent<UIElement>()!;

    private SerialDisposable Following => field ??= new SerialDisposable().AddTo(LifetimeDisposables);

    /// <summary>May be called again with another figure.</summary>
    public override void Initialize(CookingMemberAvatarInfo argument, SceneSharedParameters sceneShared)
    {
        Model = argument;
        Following.Disposable = argument.User.OfType<CookingUser>().Subscribe(user =>
        {
            Set(user.Role, user.Name, user.Uid == ApplicationContext.Current.Uid);
            UIElement.ShowInPlace(argument.IsEnable);
        });
    }

    public void Set(RoleType role, string name, bool showBg)
    {
        (RoleIcon.Sprite, NameText.Text) = (RoleIconMiniAtlas.GetSprite(role), name);
        var background = showBg && BackgroundSprits.Length == 4 ? BackgroundSprits.ElementAtOrDefault((int)role - 1) : null;
        Background.Alive()?.ShowInPlace(background is not null);
        if (background is not null)
        {
            Background.Alive()?.Sprite = background;
        }
    }
}
