using Solvane.Quorin.Areas.Cooking.Scripts;
using Solvane.Quorin.Features.UI;

namespace Solvane.Quorin.Areas.Cooking.Presenters;

/// <summary>How much of a category the pot holds, and how much the order still asks for.</summary>
public sealed class CookingMaterialPotCountPresenter : SolvanePresenterBase<CookingModel>
{
    [Stored]
    public CookingMaterialCategory Category { get; set; }

    [Stored]
    public TextElement? NeedNumText { get; set; }

    /// <summary>Stands before a number only.</summary>
    [Stored]
    public UIElement? NeedCaption { get; set; }

    [Stored]
    public TextElement? CurrentNumText { get; set; }

    public override void Initialize(CookingModel argument, SceneSharedParameters sceneShared)
    {
        var kind = argument.PotMaterials[Category];
        var changes = Observable.Merge(kind.CurrentNum.Values);
        changes.Subscribe(_ => CurrentNumText.Alive()?.Text = $"N{kind.CurrentNum[CookingRank.N].Value} R{kind.CurrentNum[CookingRank.R].Value}").AddTo(LifetimeDisposables);
        if (NeedNumText.Alive() is { } missing)
        {
            var outline = missing.SceneObject.GetOrAddComponent<RichOutline>();
            changes.Merge(kind.NeedNum).Subscribe(_ =>
            {
                var (need, rest) = (kind.NeedNum.Value, kind.NeedNum.Value - kind.Total);
                missing.Text = need == 0 ? "-" : rest <= 0 ? "OK" : $"{rest}";
                NeedCaption?.Show(need > 0 && rest > 0);
                outline.EffectColor = need > 0 && rest <= 0 ? SolvaneColor.UIOutlineColor.Grow2 : SolvaneColor.UIOutlineColor.Normal;
            }).AddTo(LifetimeDisposables);
        }
    }
}

/// <summary>What the pot holds of everything.</summary>
public sealed class CookingPotDetailPresenter : SolvanePresenterBase<CookingModel>
{
    [Stored]
    public CookingMaterialPotCountPresenter[] CountPresenters { get; set; } = [];

    [Stored]
    public Button CloseButton { get; set; } = null!;

    public UIElement UIElement => field ??= GetComponent<UIElement>()!;

    public override void Initialize(CookingModel argument, SceneSharedParameters sceneShared)
    {
        Array.ForEach(CountPresenters, row => row.Initialize(argument, sceneShared));
        CloseButton.SubscribeTap(sceneShared.CanUserInput, () => SetVisibility(false)).AddTo(LifetimeDisposables);
    }

    public void SetVisibility(bool isEnabled) => UIElement.ShowInPlace(isEnabled);
}
