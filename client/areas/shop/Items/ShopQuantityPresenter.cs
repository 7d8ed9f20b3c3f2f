using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;

namespace Solvane.Quorin.Areas.Shop.Presenters;

/// <summary>Lets the player choose how many of something, and says what that comes to.</summary>
public sealed class ShopQuantityPresenter : SolvanePresenterBase<(ISolvaneObject Goods, string Name, long Most, int MinDigit)>
{
    private const int DefaultMaxSelectNum = 99;

    [Stored]
    public SolvaneObjectIconPresenter Icon { get; set; } = null!;

    [Stored]
    public UIElement SaleTagImage { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement Note { get; set; } = null!;

    [Stored]
    public InputVariableDigitNumPresetnter Input { get; set; } = null!;

    [Stored]
    public TextElement HasNumText { get; set; } = null!;

    [Stored]
    public TextElement TotalText { get; set; } = null!;

    [Stored]
    public TextElement Warning { get; set; } = null!;

    public ReactiveProperty<int> Num => Input.CurrentNum;

    public override void Initialize((ISolvaneObject Goods, string Name, long Most, int MinDigit) deal, SceneSharedParameters sceneShared)
    {
        Icon.Initialize(new ReactiveProperty<ISolvaneObject?>(deal.Goods), sceneShared);
        NameText.Text = deal.Name;
        Input.Initialize(new(0, (int)Math.Clamp(deal.Most, 1, DefaultMaxSelectNum), 1, "", deal.Goods.Unit, deal.MinDigit), sceneShared);
    }
}
