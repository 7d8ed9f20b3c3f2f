using Solvane.Quorin.Areas.Character.Scenes;
using Solvane.Quorin.Areas.Character.Scripts;
using Solvane.Quorin.Features.Loading;

namespace Solvane.Quorin.Areas.Character.Presenters.Grow;

public sealed class GrowMaterialListPresenter : LongListPresenter<GrowMaterial, GrowMaterialListElement>;

/// <summary>A material, what it does and how much there is of it.</summary>
public sealed class GrowMaterialListElement : SolvanePresenterBase<GrowMaterial>
{
    private GrowMaterial? material;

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

    [Stored]
    public bool IsNumPanelVisible { get; set; } = true;

    public override void Initialize(GrowMaterial shown, SceneSharedParameters sceneShared)
    {
        if (material is null)
        {
            MaterialNumText.ShowInPlace(IsNumPanelVisible);
            SceneObject.GetOrAddComponent<ObservableLongPointerDownTrigger>()
                .SubscribeClickOrLongPointerDown(sceneShared.CanUserInput, () => material!.SolvaneObject.NavigateToPopupInfo(false))
                .AddTo(LifetimeDisposables);
        }

        material = shown;
        MaterialImage.Bind(shown.Icon);
        MaterialFrame.ShowRank(shown.Rank);
        (MaterialNameText.Text, MaterialNumText.Text, MaterialDescText.Text) = (shown.Name, shown.Num.AsCount(), shown.Desc);
    }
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
        SortType.Value = first;
        SortType.Select(static type => type.ToTermText()).SubscribeToText(Text).AddTo(LifetimeDisposables);
        Button.SubscribeTap(sceneShared.CanUserInput, OnClick).AddTo(LifetimeDisposables);
    }

    public void OnClick() => SortType.Value = new Cycle<GrowMaterialSortType>(Enum.GetValues<GrowMaterialSortType>()).After(SortType.Value);
}
