using Solvane.Quorin.Areas.Accessory.Presenters;
using Solvane.Quorin.Areas.Accessory.Scripts;
using Solvane.Quorin.Areas.Character.Presenters;
using Solvane.Quorin.Areas.Character.Presenters.Grow;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>The icon of whatever the players own, receive or spend, with its count and its marks.</summary>
public class SolvaneObjectIconPresenter : SolvanePresenterBase<IReadOnlyReactiveProperty<ISolvaneObject?>>
{
    private readonly SerialDisposable imageDisposable = new();

    /// <summary>The frame of it all.</summary>
    [Stored]
    public UIElement OwnPanel { get; set; } = null!;

    /// <summary>In the colour of the object's rank.</summary>
    [Stored]
    public MaterialFrame? Frame { get; set; }

    [Stored]
    public Image IconImage { get; set; } = null!;

    [Stored]
    public TextElement NumText { get; set; } = null!;

    /// <summary>Takes the icon's place for a character.</summary>
    [Stored]
    public CharacterFacePresenter? Face { get; set; }

    /// <summary>The badge of an accessory's quality.</summary>
    [Stored]
    public ImageElement? Quality { get; set; }

    [Stored]
    public AccessoryQualitySpriteSelector? SpriteSelector { get; set; }

    /// <summary>Marks stamps that can be shouted.</summary>
    [Stored]
    public UIElement? ShoutEnabledMark { get; set; }

    [Stored]
    public UIElement? NewIcon { get; set; }

    /// <summary>Whether counts are shown at all. Set it before the presenter is initialised.</summary>
    [Stored]
    public bool IsShowNum { get; set; } = true;

    /// <summary>Whether the icon itself can be tapped.</summary>
    public bool RaycastTarget
    {
        get => IconImage.RaycastTarget;
        set => IconImage.RaycastTarget = value;
    }

    public Sprite? IconSprite => IconImage.Sprite;

    public override void Initialize(IReadOnlyReactiveProperty<ISolvaneObject?> presenterArgument, SceneSharedParameters sceneShared)
    {
        imageDisposable.AddTo(LifetimeDisposables);
        presenterArgument.Subscribe(Show).AddTo(LifetimeDisposables);
    }

    private void Show(ISolvaneObject? item)
    {
        OwnPanel.Show(item is not null);
        if (item is null)
        {
            return;
        }

        Frame.Alive()?.ShowRank((int)AccessoryItemPicture.GetRank(item));
        NewIcon.Alive()?.ShowInPlace(item.IsNew);
        ShowNum(item);
        imageDisposable.Disposable = item.Icon.Subscribe(ShowIcon);
        ShowFace(item as CharacterObject);
        ShowQuality(item as AccessoryObject);
        ShoutEnabledMark.Alive()?.Show(item is StampObject { ShoutEnabled: true });
    }

    private void ShowNum(ISolvaneObject item)
    {
        NumText.Visibility.Value = IsShowNum ? item.IconNumVisibility : Visibility.Hidden;
        if (NumText.Visibility.Value == Visibility.Visible)
        {
            NumText.Text = item.Num.AsCount();
        }
    }

    /// <summary>An image without a sprite would be a white square.</summary>
    private void ShowIcon(Sprite? sprite) => (IconImage.Sprite, IconImage.enabled) = (sprite, sprite is not null);

    private void ShowFace(CharacterObject? character)
    {
        if (Face.Alive() is not { } face)
        {
            return;
        }

        face.Show(character is not null);
        if (character is not null)
        {
            face.SetCharacter(character.ObjectId);
        }
    }

    private void ShowQuality(AccessoryObject? accessory)
    {
        if (Quality.Alive() is not { } badge)
        {
            return;
        }

        badge.ShowInPlace(accessory is not null);
        if (accessory is not null)
        {
            badge.Sprite = SpriteSelector.Alive()?.GetSprite(accessory.Quality, accessory.Master.IsFashionable);
        }
    }
}
