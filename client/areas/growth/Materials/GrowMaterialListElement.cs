/*
 * Fills the rows of a recycled material list and runs a button that steps through the sort types.
 * A row gets its contents in ReplaceModel each time it is handed a material. The button keeps its
 * choice in SortType, from which its own text is derived and which others can follow.
 */
using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Features.Loading;

namespace Solvane.Quorin.Areas.Character.Presenters.Grow;

public sealed class GrowMaterialListPresenter : RecycledRowListPresenter<GrowMaterial, GrowMaterialListElement>;

/// <summary>A material, what it does and how much there is of it.</summary>
public sealed class GrowMaterialListElement : RecycledRowPresenter<GrowMaterial>
{
    [Stored]
    public DynamicImage MaterialImage { get; set; } = null!;

    [Stored]
    public MaterialFrame MaterialFrame { get; set; } = null!;

    [Stored]
    public TextElement MaterialNameText { get; set; } = null!;

    [Stored]
    public TextElement MaterialNumText { get; set; } = null!;

    [Stored]
    public TextElement MaterialDescText { get; set; } = null!;

    /// <summary>
    /// Read in InitializeParts and not in ReplaceModel here, so it has to be set before the row is
    /// initialized.
    /// </summary>
    [Stored]
    public bool IsNumPanelVisible { get; set; } = true;

    public override void ReplaceModel(GrowMaterial model)
    {
        base.ReplaceModel(model);
        // Tied to the current model, because a recycled row would otherwise go on taking the icon
        // of the material it showed before.
        MaterialImage.Bind(model.Icon).AddTo(ModelDependentDisposables);
        MaterialFrame.ShowRank(model.Rank);
        (MaterialNameText.Text, MaterialNumText.Text, MaterialDescText.Text) = (model.Name, model.Num.AsCount(), model.Desc);
        // The popup's object is made inside the lambda, so it carries the count of that moment and
        // not the one from binding.
        BindTapOrHold(this, () => model.SolvaneObject.NavigateToPopupInfo(false));
    }

    protected override void InitializeParts(GrowMaterial first) => MaterialNumText.ShowInPlace(IsNumPanelVisible);
}

/// <summary>The button that turns from all materials to those for levels, then to those for skills.</summary>
public sealed class GrowMaterialSortButton : SolvanePresenterBase<GrowMaterialSortType>
{
    [Stored]
    public Button Button { get; set; } = null!;

    [Stored]
    public TextElement Text { get; set; } = null!;

    public ReactiveProperty<GrowMaterialSortType> SortType { get; } = new(default(GrowMaterialSortType));

    public override void Initialize(GrowMaterialSortType first, SceneSharedParameters sceneShared)
    {
        // Set before the text is subscribed, so that the first label is already that of the given
        // type and not of the default.
        SortType.Value = first;
        SortType.Select(static type => type.ToTermText()).SubscribeToText(Text).AddTo(LifetimeDisposables);
        Button.SubscribeTap(sceneShared.CanUserInput, OnClick).AddTo(LifetimeDisposables);
    }

    /// <summary>
    /// The order is that of the enum's values: from All to CharacterGrow, then to SkillGrow.
    /// </summary>
    public void OnClick() => SortType.Value = new Cycle<GrowMaterialSortType>(Enum.GetValues<GrowMaterialSortType>()).After(SortType.Value);
}
