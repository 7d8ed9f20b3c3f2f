using Talmet.Quorin.Components.Imprex;

namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>A tab that shows whether it is chosen: by its styles, or by two pictures if it has none.</summary>
public class TabElementPresenter : SolvanePresenterBase<bool>
{
    [Stored]
    public Button Button { get; set; } = null!;

    /// <summary>The page that it opens, by the name that the screen's code has for it.</summary>
    [Stored]
    public string Page { get; set; } = "";

    /// <summary>What is to be seen on that page alone.</summary>
    [Stored]
    public UIElement? Content { get; set; }

    [Stored]
    public Sprite? OnSprite { get; set; }

    [Stored]
    public Sprite? OffSprite { get; set; }

    public ReactiveProperty<bool> IsActive { get; } = new(false);

    public override void Initialize(bool presenterArgument, SceneSharedParameters sceneShared)
    {
        IsActive.Value = presenterArgument;
        IsActive.Subscribe(SwichState).AddTo(LifetimeDisposables);
    }

    public void SwichState(bool active)
    {
        if (GetComponent<ImprexApplier>() is { } applier)
        {
            applier.SwitchPattern(active ? ImprexPattern.Primary : ImprexPattern.Secondary);
            return;
        }

        Button.GetComponentInChildren<Image>(true)?.Sprite = active ? OnSprite : OffSprite;
        Button.Interactable = !active;
    }
}

/// <summary>A tab that has another size while it is chosen.</summary>
public class SwitchSizeTabElementPresenter : TabElementPresenter
{
    /// <summary>Whether the size counts for the chosen tab or for all others.</summary>
    [Stored]
    public bool ApplyAtActive { get; set; }

    [Stored]
    public Length Width { get; set; }

    [Stored]
    public Length Height { get; set; }

    public override void Initialize(bool presenterArgument, SceneSharedParameters sceneShared)
    {
        var element = GetComponent<UIElement>()!;
        var (originalWidth, originalHeight) = (element.Width.Value, element.Height.Value);
        base.Initialize(presenterArgument, sceneShared);
        IsActive.Subscribe(active => (element.Width.Value, element.Height.Value) =
            active == ApplyAtActive ? (Width, Height) : (originalWidth, originalHeight)).AddTo(LifetimeDisposables);
    }
}
