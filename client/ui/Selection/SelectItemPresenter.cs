using Solvane.Quorin.Areas.Shared.Components;

namespace Solvane.Quorin.Areas.Shared.Presenters;

/// <summary>One of the choices in a <see cref="Scenes.SelectListPopupScene"/>.</summary>
public class SelectItemModel
{
    public (string Key, string Label) Item { get; set; }

    public Sprite? Icon { get; set; }

    public bool Selected { get; set; }

    /// <summary>Shown, but not to be chosen.</summary>
    public bool Disabled { get; set; }
}

/// <summary>The button of a choice. It closes the popup with the choice's key.</summary>
public class SelectItemPresenter : SolvanePresenterBase<SelectItemModel>
{
    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public TextElement Text { get; set; } = null!;

    /// <summary>Only where the choices have pictures.</summary>
    [Stored]
    public ImageElement? Icon { get; set; }

    public override void Initialize(SelectItemModel presenterArgument, SceneSharedParameters sceneShared)
    {
        Text.Text = presenterArgument.Item.Label;
        Icon?.Sprite = presenterArgument.Icon;
        Button.SetInteractableWithSwitchPattern(!presenterArgument.Disabled);
        Button.SubscribeClick(sceneShared.CanUserInput, () => NavigationService.Current.NavigateBackAsync(presenterArgument.Item.Key).ToUnit())
            .AddTo(LifetimeDisposables);
    }
}

/// <summary>The buttons of all choices, in one column or several.</summary>
public class SelectItemListPresenter : SolvaneCollectionPresenterBase<SelectItemModel>
{
    [Stored]
    public SelectItemPresenter OneColumn { get; set; } = null!;

    [Stored]
    public SelectItemPresenter OneColumnNegative { get; set; } = null!;

    [Stored]
    public SelectItemPresenter TwoColumns { get; set; } = null!;

    [Stored]
    public SelectItemPresenter TwoColumnsNegative { get; set; } = null!;

    [Stored]
    public SelectItemPresenter Pictured { get; set; } = null!;

    [Stored]
    public UniformGrid Grid { get; set; } = null!;

    /// <summary>Where the first choice stands if it is kept apart.</summary>
    [Stored]
    public PanelBase First { get; set; } = null!;

    public bool IsIsolateFirst { get; set; }

    /// <summary>Gives all buttons the colour that otherwise marks the present choice.</summary>
    public bool IsButtonActiveColor { get; set; }

    protected override PanelBase Panel => Grid;

    protected override SceneObject SelectTemplate(SelectItemModel item)
    {
        var isPlain = IsButtonActiveColor || item.Selected;
        var template = (item.Icon, Grid.Columns.Value, isPlain) switch
        {
            (not null, _, _) => Pictured,
            (_, 1, true) => OneColumn,
            (_, 1, false) => OneColumnNegative,
            (_, _, true) => TwoColumns,
            _ => TwoColumnsNegative,
        };
        return template.SceneObject;
    }

    protected override void OnAfterItemAdd(SceneObject presenter, SelectItemModel model, int index)
    {
        presenter.GetComponent<SelectItemPresenter>()!.Initialize(model, SceneShared);
        if (index == 0 && IsIsolateFirst)
        {
            presenter.Transform.SetParent(First.Transform);
        }
    }
}
