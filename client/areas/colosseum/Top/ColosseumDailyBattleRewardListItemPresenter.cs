using Solvane.Quorin.Areas.Colosseum.Scripts;
using Solvane.Quorin.Areas.Shared.Presenters;
using Solvane.Quorin.Features.SolvaneObject;
using Solvane.Share.Responses.Colosseum;

namespace Solvane.Quorin.Areas.Colosseum.Presenters;

/// <param name="Reward">What there is to win, and with which win.</param>
/// <param name="IsGet">The player has won it today.</param>
/// <param name="IsLast">It comes again with each further win.</param>
public sealed record ColosseumDailyBattleRewardListItemPresenterArgs(ColosseumDailyBattleRewardMasterResponse Reward, bool IsGet, bool IsLast);

public sealed class ColosseumDailyBattleRewardListItemPresenter : SolvanePresenterBase<ColosseumDailyBattleRewardListItemPresenterArgs>
{
    [Stored]
    public TextElement WinNumText { get; set; } = null!;

    [Stored]
    public SolvaneObjectIconPresenter IconPresenter { get; set; } = null!;

    [Stored]
    public TextElement NameText { get; set; } = null!;

    [Stored]
    public TextElement NumText { get; set; } = null!;

    [Stored]
    public UIElement GetIcon { get; set; } = null!;

    public override void Initialize(ColosseumDailyBattleRewardListItemPresenterArgs args, SceneSharedParameters sceneShared)
    {
        var reward = SolvaneObjectBase.Create(args.Reward.Reward);
        IconPresenter.Initialize(new ReactiveProperty<ISolvaneObject?>(reward), sceneShared);
        WinNumText.Text = args.IsLast ? "重複獲得" : $"第{args.Reward.RequireWinNum}勝";
        (NameText.Text, NumText.Text) = (reward.Name, reward.Num.AsCount());
        GetIcon.ShowInPlace(args.IsGet);
    }
}
