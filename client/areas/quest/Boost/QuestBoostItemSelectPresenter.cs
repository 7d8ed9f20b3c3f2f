using Solvane.Quorin.Areas.Shared.Components;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Quorin.Features.UI.EngineUI;
using Talmet.Core;

namespace Solvane.Quorin.Areas.Quest.Presenters;

/// <param name="ItemObject">With how many the player has.</param>
/// <param name="IsGrayout">The quest doesn't take it.</param>
/// <param name="Use">The player has chosen it.</param>
public sealed record QuestBoostItemSelectPresenterArgs(ItemObject ItemObject, bool IsGrayout, Func<IObservable<Unit>> Use);

/// <summary>An item that boosts a battle.</summary>
public sealed class QuestBoostItemSelectPresenter : SolvanePresenterBase<QuestBoostItemSelectPresenterArgs>
{
    private static readonly Color refused = Color.Parse("#505050");

    [Stored]
    public ImageElement IconImage { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement HasNumText { get; set; } = null!;

    [Stored]
    public TextElement DescText { get; set; } = null!;

    [Stored]
    public TextElement LimitText { get; set; } = null!;

    [Stored]
    public Button UseButton { get; set; } = null!;

    [Stored]
    public GraphicGroup GraphicGroup { get; set; } = null!;

    public override void Initialize(QuestBoostItemSelectPresenterArgs args, SceneSharedParameters sceneShared)
    {
        var item = args.ItemObject;
        var left = item.GetUseToDate() - SystemClock.Now;
        item.Icon.SubscribeToImage(IconImage).AddTo(LifetimeDisposables);
        (NameText.Text, HasNumText.Text, DescText.Text) = (item.Name, item.Num.AsCount(), item.Description);
        LimitText.Show(left is not null);
        LimitText.Text = left is { } span ? Term.Quest.BoostItemUseLimit.GetTermFormat(span.Days, span.Hours, span.Minutes) : "";
        GraphicGroup.SetColor(args.IsGrayout ? refused : Color.White, isGrayscale: false);
        UseButton.SubscribeClick(sceneShared.CanUserInput, () => item.EnableOfDate && !args.IsGrayout ? args.Use() : Observable.ReturnUnit()).AddTo(LifetimeDisposables);
    }
}
